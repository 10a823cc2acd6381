using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.Localization;

namespace Orvat.DeveVudodad.Quests.Impl;

/// <summary>Announces the chapter that begins, and goes by itself. A tap makes it hurry.</summary>
public sealed class NewChapterWindow : FrameworkBehaviour<IQuests>, IPointerClick
{
    [Inject] private ChaptersController _chaptersController = null!;
    [Inject] private ILocalization _localization = null!;

    [Authored] private Image _chapterIcon = null!;
    [Authored] private Text _chapterName = null!;
    [Authored] private Text _chapterNumber = null!;
    [Authored] private Text _chapterDescription = null!;

    /// <summary>A format with one place.</summary>
    [Authored, LocalizationKey] private string _chapterNuberLocalKey = "";
    [Authored] private float _timeOutForClosing = 0;

    public void OnPointerClick(PointerEvent what) => Hide();

    protected override void OnStart()
    {
        if (_chaptersController.CurrentChapterViewData is { } viewData)
        {
            _chapterIcon.Sprite = viewData.ChapterIcon;
            _chapterName.Value = _localization.GetText(viewData.ChapterNameLocKey);
            _chapterDescription.Value = _localization.GetText(viewData.ChapterDescriptionLocKey);
        }
        _chapterNumber.Value = string.Format(_localization.GetText(_chapterNuberLocalKey), _chaptersController.CompletedChaptersIds.Count + 1);
        GameTimer.After(_timeOutForClosing, Hide, owner: this);
    }

    private void Hide() => SceneObject.RequireComponent<IInitializableView>().Hide();
}
