/*
 * Holds two authored tables, the order of loss types and their sprites by stage. A lookup that
 * finds nothing logs an exception and returns a fallback instead of throwing.
 */
namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>How losses are shown, and which of them count most.</summary>
public sealed class ProgressLostConfig : DataAsset
{
    public const int DEFAULT_LOST_PROGRESS_PRIORITY = -1;

    /// <summary>The most important one first.</summary>
    [Authored] private List<ProgressLostType> _lostTypesPriorities = [];
    [Authored] private List<ProgressLostSpriteByType> _progressLostSpritesByTypes = [];

    public int GetLostTypePriority(ProgressLostType type)
    {
        var index = _lostTypesPriorities.IndexOf(type);
        // Turns the position round so that a higher number means more: of three types the first
        // gets 3 and the last 1, all above the -1 for a type not listed.
        if (index >= 0)
            return _lostTypesPriorities.Count - index;
        Log.Exception(new ArgumentException($"#ProgressLostConfig# _lostTypesPriorities does not contain \"{type}\" ProgressLostType"));
        return DEFAULT_LOST_PROGRESS_PRIORITY;
    }

    /// <summary>
    /// Type and stage must both match, and the first match wins, even if its sprite is null.
    /// </summary>
    public Sprite? GetLostTypeSprite(ProgressLostType type, int stage)
    {
        foreach (var (lostType, sprites) in _progressLostSpritesByTypes)
            foreach (var sprite in sprites)
                if (lostType == type && sprite.Stage == stage)
                    return sprite.Sprite;
        // Also reached when the type is listed but lacks this stage.
        Log.Exception(new ArgumentException($"#ProgressLostConfig# _progressLostSpritesByTypes does not contain element with \"{type}\" LostType"));
        return null;
    }

    public record struct ProgressLostSpriteByType(ProgressLostType LostType, List<SpriteByStage> Sprites);

    public record struct SpriteByStage(int Stage, Sprite? Sprite);
}
