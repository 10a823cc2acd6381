using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Localization;

namespace Orvat.DeveVudodad.Quests.Impl.QuestsAggregator;

/// <summary>A chapter in the list of those that are completed.</summary>
public sealed class CompletedChapter : FrameworkBehaviour<ILocalization>
{
    [Inject] private ILocalization _localization = null!;

    [Authored] private Image _chapterImage = null!;
    [Authored] private SceneObject _selectedView = null!;
    [Authored] private SceneObject _unselectedView = null!;
    [Authored] private Text _selectedChapterName = null!;
    [Authored] private Text _unselectedChapterName = null!;

    /// <summary>A format with one place.</summary>
    [Authored, LocalizationKey] private string _chapterNuberLocalKey = "";
    [Authored] private NewBadge _notification = null!;
    [Authored] private float _unselectedViewAlpha = 0.7f;

    private int _index;
    private bool _isSelected;

    public event Action<int>? OnSelectedChapterChanged;

    public string ChapterName { get; private set; } = "";

    public string ChapterDesc { get; private set; } = "";

    public Sprite? ChapterIcon => _chapterImage.Sprite;

    public void Initialize(string name, string description, Sprite? icon, int index)
    {
        (ChapterName, ChapterDesc, _index) = (name, description, index);
        _chapterImage.Sprite = icon;
        _notification.Show();
    }

    public void SetView(bool isSelected)
    {
        _isSelected = isSelected;
        _selectedView.SetActive(isSelected);
        _unselectedView.SetActive(!isSelected);
        _chapterImage.Color = _chapterImage.Color.WithAlpha(isSelected ? 1 : _unselectedViewAlpha);
    }

    public void HideNotification(float delay) => _notification.Hide(delay);

    protected override void OnStart()
    {
        var number = string.Format(_localization.GetText(_chapterNuberLocalKey), _index + 1);
        _selectedChapterName.Value = _unselectedChapterName.Value = number;
        SceneObject.RequireComponent<Button>().Clicked += OnClick;
    }

    private void OnClick()
    {
        if (!_isSelected)
            OnSelectedChapterChanged?.Invoke(_index);
    }
}
