namespace Orvat.HollinOfUsko.Bundles.Impl;

/// <summary>
/// When a pack is wanted: fetched, joined to the content, and taken away. Packs without a rule are fetched at once. A clamp is a quest that completes,
/// or a number of won levels; below 0 it is never.
/// </summary>
public sealed class BundleRule
{
    /// <summary>Until then the player goes by what came with the game.</summary>
    private const int MIN_QUEST_PROGRESS_WITHOUT_REMOTE = 4;

    [Authored] public string BundleName { get; private set; } = "";

    /// <summary>The higher the sooner.</summary>
    [Authored] public int Priority { get; private set; }

    [Authored] public int PreloadClamp { get; private set; } = -1;

    [Authored] public int LoadClamp { get; private set; } = -1;

    [Authored] public int UnloadClamp { get; private set; } = -1;

    /// <summary>Whether won levels count, not quests.</summary>
    [Authored] public bool IsLoadByM3Progress { get; private set; }

    /// <summary>Whether only scenes that name the pack want it.</summary>
    [Authored] public bool IsLoadByScene { get; private set; }

    [Authored] public int M3PreloadClamp { get; private set; } = -1;

    [Authored] public int M3LoadClamp { get; private set; } = -1;

    [Authored] public int M3UnloadClamp { get; private set; } = -1;

    public BundleRecord Record => new(BundleName, IsLoadByScene, (IsLoadByM3Progress ? M3LoadClamp : LoadClamp) < 0);

    /// <summary>A pack that another one builds on comes no later than that, and goes no earlier.</summary>
    /// <param name="message">Says why not.</param>
    public bool ValidateUpToTree(BundleRule childRule, out string message)
    {
        message = IsLoadByM3Progress
            ? Compare("M3PreloadClamp {0} in bundle - '{1}' cannot be more than the child's - '{2}' value ({3})", childRule, M3PreloadClamp, childRule.M3PreloadClamp)
                ?? Compare("M3LoadClamp {0} in bundle '{1}' cannot be more than the child's - '{2}' value ({3})", childRule, M3LoadClamp, childRule.M3LoadClamp)
                ?? Compare("M3UnloadClamp {0} in bundle '{1}' cannot be less than the child's - '{2}' value ({3})", childRule, M3UnloadClamp, childRule.M3UnloadClamp, -1)
                ?? ""
            : childRule.IsLoadByM3Progress && (PreloadClamp == MIN_QUEST_PROGRESS_WITHOUT_REMOTE || LoadClamp == MIN_QUEST_PROGRESS_WITHOUT_REMOTE)
                ? ""
                : Compare("PreloadClamp {0} in bundle '{1}' cannot be more than the child's - '{2}' value ({3})", childRule, PreloadClamp, childRule.PreloadClamp)
                    ?? Compare("LoadClamp {0} in bundle '{1}' cannot be more than the child's - '{2}' value ({3})", childRule, LoadClamp, childRule.LoadClamp)
                    ?? Compare("UnloadClamp {0} in bundle '{1}' cannot be less than the child's - '{2}' value ({3})", childRule, UnloadClamp, childRule.UnloadClamp, -1)
                    ?? "";
        return message.Length == 0;
    }

    private string? Compare(string fault, BundleRule child, int own, int other, int sign = 1) =>
        own > 0 && other > 0 && (own - other) * sign > 0
            ? string.Format(System.Globalization.CultureInfo.InvariantCulture, fault, own, BundleName, child.BundleName, other)
            : null;
}
