namespace Orvat.Framework.Loader.Impl;

/// <summary>A list of work to do one after the other, with words for the player.</summary>
public sealed class Loader : DataAsset
{
    [Authored] private List<IProcessWithLabel> _loadingSequence = [];

    public IReadOnlyList<IProcessWithLabel> LoadingSequence => _loadingSequence;
}

/// <summary>A list of work that a <see cref="PreloaderComponent"/> does one after the other.</summary>
public sealed class Preloader : DataAsset
{
    [Authored] private List<IProcess> _loadingSequence = [];

    public IReadOnlyList<IProcess> LoadingSequence => _loadingSequence;
}
