import { Hono } from 'hono';
import type { Routes } from '../server.ts';

export const reservationsRoutes: Routes = () => new Hono();
