import { NavigationRouteContext } from '@react-navigation/core';
import { useCallback, useContext, useEffect, useRef } from 'react';
import type { View } from 'react-native';
import { PageScroll } from '../page/page-scroll';
import type { FieldInput } from './field-look';
import { focusField } from './focus-field';

interface WrongField {
  /** The key of its route: the screens below this one may have such fields as well. */
  screen: string | undefined;
  getTop: () => Promise<number>;
  focus: () => void;
}

const wrongFields = new Set<WrongField>();

/** Refs for a field and for the input in it, by which the field is found for as long as it is marked. */
export function useWrongField(isWrong: boolean) {
  const screen = useContext(NavigationRouteContext)?.key;
  const page = useContext(PageScroll);
  const view = useRef<View>(null);
  const input = useRef<FieldInput>(null);
  useEffect(() => {
    if (!isWrong) return;
    const field: WrongField = {
      screen,
      getTop: () => new Promise((resolve) => view.current?.measureInWindow((_x, top) => resolve(top))),
      focus: () => view.current && focusField(view.current, input.current, page?.current),
    };
    wrongFields.add(field);
    return () => void wrongFields.delete(field);
  }, [isWrong, screen, page]);
  return { view, input };
}

/** For a form that can't be sent yet: its first marked field comes into view, and has the focus. */
export function useFirstWrongField(): () => void {
  const screen = useContext(NavigationRouteContext)?.key;
  return useCallback(() => {
    // The fields are marked by the same press.
    setTimeout(async () => {
      const marked = [...wrongFields].filter((field) => field.screen === screen);
      const tops = await Promise.all(marked.map((field) => field.getTop()));
      marked[tops.indexOf(Math.min(...tops))]?.focus();
    });
  }, [screen]);
}
