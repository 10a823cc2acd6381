using Orvat.Framework.Assets;

namespace Orvat.HollinOfUsko.Zendesk.Impl;

/// <summary>The windows of help, and what its articles say.</summary>
public sealed class ZendeskProvider : DataAsset
{
    [Authored] private TemplateReference _menu = new();
    [Authored] private TemplateReference _section = new();
    [Authored] private TemplateReference _article = new();
    [Authored] private TemplateReference _request = new();
    [Authored] private List<HelpSection> _sections = [];

    public TemplateReference Menu => _menu;

    public TemplateReference Section => _section;

    public TemplateReference Article => _article;

    public TemplateReference Request => _request;

    public IReadOnlyList<HelpSection> Sections => _sections;
}

/// <summary>Articles on one matter.</summary>
public sealed class HelpSection
{
    [Authored] private string _title = "";
    [Authored] private Sprite? _picture = null;
    [Authored] private List<HelpArticle> _articles = [];

    public string Title => _title;

    public Sprite? Picture => _picture;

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

/// <summary>Groups of players by which those who answer may share out the letters.</summary>
public sealed class ZendeskCustomDataResourcesProvider : DataAsset
{
    [Authored] private List<string> _countryGroup2 = [];
    [Authored] private List<string> _countryGroup3 = [];

    public string GetCountryGroupByCountryCode(string countryCode) =>
        _countryGroup2.Contains(countryCode, StringComparer.OrdinalIgnoreCase) ? "country_2"
        : _countryGroup3.Contains(countryCode, StringComparer.OrdinalIgnoreCase) ? "country_3"
        : "country_1";

    /// <summary>Empty for those who paid.</summary>
    public string GetPayerStatusByPayment(float totalPayment) => totalPayment <= 0 ? "non_payer_hou" : "";
}
