namespace Orvat.Framework.Social;

/// <summary>Marks authored ids of a gift.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class SocialGiftIdAttribute : Attribute;
