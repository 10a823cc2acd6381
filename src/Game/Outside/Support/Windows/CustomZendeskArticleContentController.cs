using Engine.UI;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.Zendesk.Impl;

/// <param name="Picture">None for a letter, and for what has the usual page.</param>
public sealed record HelpRowData(string Title, Action Open, bool IsLetter = false, bool IsNew = false, Sprite? Picture = null);

/// <summary>A row of help: a section, an article, or a letter of the player's.</summary>
public sealed class CustomZendeskArticleContentController : Component, IDataConsumer<HelpRowData>
{
    [Authored] private Text _title = null!;
    [Authored] private SceneObject _letter = null!;
    [Authored] private Image _page = null!;
    [Authored] private SceneObject _news = null!;
    [Authored] private Button _button = null!;

    private Action? _open;

    public void SetData(HelpRowData data)
    {
        _open = data.Open;
        _title.Value = data.Title;
        _letter.SetActive(data.IsLetter);
        _page.SceneObject.SetActive(!data.IsLetter);
        _page.Sprite = data.Picture ?? _page.Sprite;
        _news.SetActive(data.IsNew);
    }

    protected override void OnStart() => _button.Clicked += () => _open?.Invoke();
}
