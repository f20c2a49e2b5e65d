/*
 * Pairs a store product's id with its kind; compares by value.
 */
namespace Zund.Services;

public sealed record ProductDefinition(string Id, ProductType Type);

public enum ProductType
{
    Consumable,
    Subscription,
}
