using Engine.Reactive;
using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Localization;
using R3;

namespace Orvat.HollinOfUsko.Zendesk.Impl;

/// <summary>Lists what there is to read, the player's letters and then the sections, and leads to a new letter.</summary>
public sealed class CustomZendeskMenu : FrameworkBehaviour<ZendeskModule>
{
    [Inject] private ZendeskModule _module = null!;
    [Inject] private ILocalization _localization = null!;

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
    [
        .. _module.GetLetters().Select((letter, place) => new HelpRowData(letter.Title, () => Open("view_messages", _module.ShowZendeskSupport, place), IsLetter: true, letter.IsNew)),
        .. _module.Sections.Select((section, place) => new HelpRowData(
            _localization.GetText(section.Title), () => Open("help_center", _module.ShowZendeskHelpCenter, place), Picture: section.Picture)),
    ], null);

    private void Open(string choice, Func<int, Task> open, int place)
    {
        Choose(choice);
        open(place).Forget();
    }

    private void Choose(string choice) => Choice = Choice.Length > 0 ? Choice : choice;
}
