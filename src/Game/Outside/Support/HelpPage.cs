namespace Orvat.HollinOfUsko.Zendesk.Impl;

/// <summary>Something to read in the help's windows: an article, or a letter of the player's with its answer.</summary>
/// <param name="LetterId">Empty for an article.</param>
public sealed record HelpPage(string Title, string Text, string Answer = "", string LetterId = "", bool IsNew = false)
{
    public IReadOnlyList<Sprite> Pictures { get; init; } = [];
}

/// <summary>A page among its neighbours.</summary>
public sealed record OpenHelpPage(IReadOnlyList<HelpPage> Pages, int Place);

/// <inheritdoc cref="OpenHelpPage"/>
public sealed record OpenHelpSection(IReadOnlyList<HelpSection> Sections, int Place);
