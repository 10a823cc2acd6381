/*
 * Holds one named value of a request or response, together with its place.
 */
namespace Orvat.Framework.Rest;

public readonly record struct Parameter(string Name, object? Value, ParameterType Type)
{
    public static readonly Parameter Empty;

    public override string ToString() => $"{Name}={Value}";
}
