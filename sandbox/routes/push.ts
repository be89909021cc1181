import { Hono } from 'hono';

export const pushRoutes = new Hono();
