namespace Orvat.Framework.Assets.Impl;

/// <summary>The list of all packs, as a server has it. Members are named as in its JSON.</summary>
public sealed record Manifest
{
    public IReadOnlyList<BundleInfo> bundles { get; init; } = [];
}

/// <summary>One pack of the list.</summary>
public sealed record BundleInfo
{
    /// <summary>Also its file's.</summary>
    public string name { get; init; } = "";

    /// <summary>The ids of what is in it.</summary>
    public IReadOnlyList<string> assets { get; init; } = [];

    /// <summary>Packs that must be there as well.</summary>
    public IReadOnlyList<string> dependency { get; init; } = [];

    /// <summary>The MD5 of its file, in small letters: its version.</summary>
    public string hash { get; init; } = "";

    /// <summary>Of its file, in bytes.</summary>
    public long size { get; init; }
}
