import { buildSchema, graphql } from 'graphql';
import { addressQueries } from './address-queries';
import { laboratoryQueries } from './laboratory-queries';
import { openingHours } from './opening-hours';
import { pharmacyQueries } from './pharmacy-queries';
import type { SchemaPart } from './schema-part';

/** A new type is a file beside this one and a line here. */
const parts: SchemaPart[] = [addressQueries, laboratoryQueries, openingHours, pharmacyQueries];

const schema = buildSchema(['type Query', ...parts.map(({ types }) => types)].join('\n'));
const rootValue = Object.assign({}, ...parts.map(({ queries }) => queries));

export interface MapQuery {
  query: string;
  variables?: Record<string, unknown>;
}

export function answer({ query, variables }: MapQuery) {
  return graphql({ schema, rootValue, source: query, variableValues: variables });
}
