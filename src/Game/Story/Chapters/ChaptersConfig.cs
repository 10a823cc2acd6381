using Orvat.DeveVudodad.Quests.Data;
using Orvat.Framework;
using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.Quests.Impl;

/// <summary>The parts of the story, in their order.</summary>
public sealed class ChaptersConfig : DataAsset
{
    [Authored] private List<ChapterData> _chapterDatas = [];
    [Authored] private Dictionary<ChapterId, AssetReference<ChapterViewData>> _chapterViewDatasById = [];
    [Authored] private AssetReference<ChaptersBalanceProvider> _chaptersBalanceProvider = new();

    public IReadOnlyList<ChapterData> ChapterDatas => _chapterDatas;

    public IAssetReference<ChaptersBalanceProvider> ChaptersBalanceProvider => _chaptersBalanceProvider;

    public IAssetReference<ChapterViewData>? GetChapterViewDataById(int chapterId)
    {
        if (!_chapterViewDatasById.TryGetValue((ChapterId)chapterId, out var viewData))
            Log.Error($"Can't find a chapter view data for id {chapterId}");
        else if (viewData.AssetId.Length == 0)
            Log.Error($"Chapter view data for chapter {chapterId} is null.");
        else
            return viewData;
        return null;
    }

    /// <summary>From 1; -1 for a quest that no chapter has.</summary>
    public int GetChapterNumberByQuestId(int questId)
    {
        var number = _chapterDatas.FindIndex(chapter => chapter.IsQuestInChapter(questId)) + 1;
        if (number > 0)
            return number;
        Log.Exception(new KeyNotFoundException($"#ChaptersConfig# Cannot find chapter with quest {questId}!"));
        return -1;
    }
}

public sealed class ChapterData
{
    [Authored] private ChapterId _chapterId = default;
    [Authored] private bool _isStoryObjectChapter = false;
    [Authored] private List<QuestId> _questsForCompletion = [];

    public int ChapterId => (int)_chapterId;

    public bool IsStoryObjectChapter => _isStoryObjectChapter;

    public IEnumerable<int> QuestsForCompletion => _questsForCompletion.Select(questId => (int)questId);

    public bool IsQuestInChapter(int questId) => _questsForCompletion.Contains((QuestId)questId);

    public bool AreQuestsInChapter(IEnumerable<int> questIds) => questIds.All(IsQuestInChapter);
}

/// <summary>A chapter with those of its quests that the player can play.</summary>
public sealed record RuntimeChapterData(int ChapterId, bool IsStoryObjectChapter, IReadOnlyList<int> QuestsForCompletion)
{
    public bool IsQuestInChapter(int questId) => QuestsForCompletion.Contains(questId);

    public bool AreQuestsInChapter(IEnumerable<int> questIds) => questIds.All(IsQuestInChapter);
}

/// <summary>What the player sees of a chapter. Its texts are localization keys.</summary>
public sealed class ChapterViewData : DataAsset
{
    [Authored, LocalizationKey] private string _chapterNameLocKey = "";
    [Authored, LocalizationKey] private string _chapterDescriptionLocKey = "";
    [Authored, LocalizationKey] private string _chapterSummaryLocKey = "";
    [Authored] private Sprite? _chapterIcon = null;

    public string ChapterNameLocKey => _chapterNameLocKey;

    /// <summary>Announces it.</summary>
    public string ChapterDescriptionLocKey => _chapterDescriptionLocKey;

    /// <summary>Looks back on it.</summary>
    public string ChapterSummaryLocKey => _chapterSummaryLocKey;

    public Sprite? ChapterIcon => _chapterIcon;
}
