namespace Orvat.Framework.Loader.Impl;

/// <summary>A list of work to do one after the other, with words for the player.</summary>
public sealed class Loader : DataAsset
{
    [Authored] private List<IProcessWithLabel> _loadingSequence = [];

    public IReadOnlyList<IProcessWithLabel> LoadingSequence => _loadingSequence;
}
