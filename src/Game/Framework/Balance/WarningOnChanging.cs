namespace Orvat.Framework.Balance;

/// <summary>Marks a value of the balance that tools should not let anyone change by accident.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class WarningOnChanging : Attribute;
