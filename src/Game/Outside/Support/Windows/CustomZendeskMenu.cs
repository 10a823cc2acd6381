using Engine.Reactive;
using Engine.UI;
using Orvat.Framework;
using R3;

namespace Orvat.HollinOfUsko.Zendesk.Impl;

/// <summary>Lists what there is to read, the player's letters first, and leads to a new letter.</summary>
public sealed class CustomZendeskMenu : FrameworkBehaviour<ZendeskModule>
{
    [Inject] private ZendeskModule _module = null!;

    [Authored] private SceneObject _pages = null!;
    [Authored] private Button _request = null!;

    /// <summary>What the player did here first, as analytics call it.</summary>
    public string Choice { get; private set; } = "";

    protected override void OnStart()
    {
        _request.Clicked += () =>
        {
            Choose("contact_as");
            _module.ShowZendeskRequest().Forget();
        };
        // A letter that was written, or an answer that was read, changes the list.
        _module.Changed.Prepend(Unit.Default).Subscribe(_ => Fill()).AddTo(this);
    }

    private void Fill() => _pages.GetComponent<IDataListConsumer>()!.SetData(
        [.. _module.GetPages().Select((page, place) => new HelpRowData(page, () => Open(page, place)))], null);

    private void Open(HelpPage page, int place)
    {
        Choose(page.LetterId.Length > 0 ? "view_messages" : "help_center");
        _module.ShowZendeskHelpCenter(place).Forget();
    }

    private void Choose(string choice) => Choice = Choice.Length > 0 ? Choice : choice;
}

public sealed record HelpRowData(HelpPage Page, Action Open);

public sealed class HelpRow : Component, IDataConsumer<HelpRowData>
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
        _title.Value = data.Page.Title;
        _letter.SetActive(data.Page.LetterId.Length > 0);
        _page.SceneObject.SetActive(data.Page.LetterId.Length == 0);
        _page.Sprite = data.Page.Pictures.FirstOrDefault(_page.Sprite!);
        _news.SetActive(data.Page.IsNew);
    }

    protected override void OnStart() => _button.Clicked += () => _open?.Invoke();
}
