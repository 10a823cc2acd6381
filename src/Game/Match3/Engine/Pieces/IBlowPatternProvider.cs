using Orvat.DeveVudodad.Match3.Impl.Core.BlowPatterns;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>A content that explodes in a pattern.</summary>
public interface IBlowPatternProvider
{
    BlowPattern BlowPattern { get; }

    /// <summary>None goes back to the content's own pattern.</summary>
    void OverrideBlowPattern(BlowPattern? blowPatternOverride);
}
