namespace Orvat.Framework.Analytics;

/// <summary>The name under which others know an event, and who they are besides our own collector.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class EventAttribute(string name) : Attribute
{
    public string Name { get; } = name;

    /// <summary>
    /// The keys that Firebase gets, in its order: "key" as it is, "key!" cut to what a text may have there, "key:s" as text. Empty for an event
    /// without any, null for one that stays with us.
    /// </summary>
    public string? Firebase { get; init; }

    /// <summary>The same where it happens during the start, if that differs.</summary>
    public string? FirebaseAtStart { get; init; }

    /// <summary>Where Firebase calls it something else.</summary>
    public string? FirebaseName { get; init; }

    public bool Forced { get; init; }

    public bool Attribution { get; init; }

    /// <summary>Whether advertisers' services get it under a number of their own.</summary>
    public bool HasOwnGuid { get; init; }
}

/// <summary>Where a member's key doesn't follow from its name: "match_4", "price_USD".</summary>
[AttributeUsage(AttributeTargets.Parameter)]
public sealed class KeyAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}

/// <summary>All words that a text may be. Lists that several events share have a name of their own, as <see cref="KindOfPlayAttribute"/> has.</summary>
[AttributeUsage(AttributeTargets.Parameter)]
public class OneOfAttribute(params string[] words) : Attribute
{
    public string[] Words { get; } = words;
}

[AttributeUsage(AttributeTargets.Parameter)]
public sealed class OmittedAtDefaultAttribute : Attribute;

[AttributeUsage(AttributeTargets.Parameter)]
public sealed class FirebaseOnlyAttribute : Attribute;

/// <summary>A sum that advertisers' services want with four decimals.</summary>
[AttributeUsage(AttributeTargets.Parameter)]
public sealed class FourDecimalsAttribute : Attribute;

public sealed class KindOfPlayAttribute() : OneOfAttribute("classic", "league", "side_quests");

/// <summary>How far the player's game is known to the server.</summary>
public sealed class AuthStateAttribute() : OneOfAttribute("not_authed", "authed", "authed_synced", "authed_synced_bad_storage_version");
