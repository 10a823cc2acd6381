using System.Text.RegularExpressions;

namespace Orvat.DeveVudodad.Quests;

/// <summary>Reads chapters out of the names that quest content goes by.</summary>
public static partial class QuestsHelper
{
    public const string ChapterAssetBundleTemplate = "chapter_";
    public const string ChapterViewAssetBundleTemplate = "chapter_view_";
    public const string PathToQuestIdProto = "Grpc/Proto/Quests/quest_id.proto";

    /// <summary>"09a" for "ch09a_qst0", or "9a" without its first zero.</summary>
    public static string GetChapterFromQuestDataName(string questDataName, bool removeFirstCharIfZero)
    {
        var chapter = Read(QuestName(), questDataName, "quest", "ch01_qst03' or 'ch09a_qst0");
        return removeFirstCharIfZero && chapter.StartsWith('0') ? chapter[1..] : chapter;
    }

    /// <summary>"9" for "Chapter9ViewData".</summary>
    public static string GetChapterFromViewDataName(string viewDataName) => Read(ViewName(), viewDataName, "viewData", "Chapter9ViewData");

    private static string Read(Regex pattern, string name, string kind, string examples)
    {
        var match = pattern.Match(name);
        if (match.Success)
            return match.Groups[1].Value;
        Log.Exception(new FormatException(
            $"AssignQuestsToChapters: Can't parse {kind} name {name} by pattern. Should be like '{examples}'"));
        return "";
    }

    [GeneratedRegex(@"^ch([0-9a-z]+)_\w+$", RegexOptions.IgnoreCase | RegexOptions.CultureInvariant)]
    private static partial Regex QuestName();

    [GeneratedRegex("^Chapter([0-9a-z]+)ViewData", RegexOptions.IgnoreCase | RegexOptions.CultureInvariant)]
    private static partial Regex ViewName();
}
