using Orvat.Framework.Assets;

namespace Orvat.HollinOfUsko.Zendesk.Impl;

/// <summary>The windows of help, and what its articles say.</summary>
public sealed class ZendeskProvider : DataAsset
{
    [Authored] private TemplateReference _menu = new();
    [Authored] private TemplateReference _article = new();
    [Authored] private TemplateReference _request = new();
    [Authored] private List<HelpArticle> _articles = [];

    public TemplateReference Menu => _menu;

    public TemplateReference Article => _article;

    public TemplateReference Request => _request;

    public IReadOnlyList<HelpArticle> Articles => _articles;
}

public sealed class HelpArticle
{
    [Authored] private string _title = "";
    [Authored] private string _text = "";
    [Authored] private List<Sprite> _pictures = [];

    public string Title => _title;

    public string Text => _text;

    /// <summary>What it is about; the first stands for it in the list.</summary>
    public IReadOnlyList<Sprite> Pictures => _pictures;
}
