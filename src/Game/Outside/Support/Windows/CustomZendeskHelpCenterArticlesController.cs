using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Localization;

namespace Orvat.HollinOfUsko.Zendesk.Impl;

/// <summary>Lists the articles of one section, and leads to its neighbours.</summary>
public sealed class CustomZendeskHelpCenterArticlesController : FrameworkBehaviour<ZendeskModule>, IDataConsumer
{
    [Inject] private ZendeskModule _module = null!;
    [Inject] private ILocalization _localization = null!;

    [Authored] private Text _title = null!;
    [Authored] private SceneObject _articles = null!;
    [Authored] private Button _next = null!;
    [Authored] private Button _back = null!;

    private OpenHelpSection? _open;

    public void SetData(IDataProvider? dataProvider) => _open = dataProvider?.GetData<OpenHelpSection>();

    protected override void OnStart()
    {
        _next.Clicked += () => Turn(1);
        _back.Clicked += () => Turn(-1);
        Turn(0);
    }

    private void Turn(int by)
    {
        if (_open is null)
            return;
        _open = _open with { Place = _open.Place + by };
        var section = _open.Sections[_open.Place];
        var articles = _module.GetArticles(section);
        _title.Value = _localization.GetText(section.Title);
        _articles.GetComponent<IDataListConsumer>()!.SetData(
            [.. articles.Select((article, place) => new HelpRowData(article.Title, () => _module.ShowPage(articles, place).Forget(), Picture: article.Pictures.FirstOrDefault()))], null);
        _back.SceneObject.SetActive(_open.Place > 0);
        _next.SceneObject.SetActive(_open.Place < _open.Sections.Count - 1);
    }
}
