/*
 * Runs a small form of two fields through an invalid and a valid submission, checking when the
 * error appears, what is sent and when the form counts as changed.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Pressable } from 'react-native';
import { required } from '@/core/forms/rules';
import { useForm } from '@/core/forms/useForm';
import { Text } from '../Text';
import { FormField } from './FormField';

/**
 * `note` has no rule, so it may be sent empty.
 */
const schema = { name: [required('Name is required')] };

test('shows its error once left, knows of changes and starts anew from what was saved', async () => {
  const sent: object[] = [];
  function Guest() {
    const form = useForm({
      initialValues: { name: 'Maya', note: '' },
      draft: null,
      schema,
      onSubmit: async (values) => {
        sent.push(values);
        // Makes the sent values the new starting point; the label "saved" at the end depends on
        // it.
        form.startFrom(values);
      },
    });
    return (
      <>
        <FormField form={form} name="name" label="Name" next="note" />
        <FormField form={form} name="note" label="Note" />
        <Text>{form.isChanged ? 'changed' : 'saved'}</Text>
        <Pressable accessibilityRole="button" onPress={form.handleSubmit}>
          <Text>Save</Text>
        </Pressable>
      </>
    );
  }
  await render(<Guest />);
  const name = screen.getByLabelText('Name');
  const save = () => fireEvent.press(screen.getByText('Save'));

  // Emptying the field isn't enough to show the error; leaving it is.
  await fireEvent.changeText(name, '');
  expect(screen.queryByText('Name is required')).toBeNull();
  await fireEvent(name, 'blur');
  expect(screen.getByText('Name is required')).toBeOnTheScreen();
  // The name is still empty, so nothing may be sent.
  await save();
  expect(sent).toEqual([]);

  await fireEvent.changeText(name, 'Noah');
  expect(screen.getByText('changed')).toBeOnTheScreen();
  await save();
  expect(sent).toEqual([{ name: 'Noah', note: '' }]);
  expect(screen.getByText('saved')).toBeOnTheScreen();
});
