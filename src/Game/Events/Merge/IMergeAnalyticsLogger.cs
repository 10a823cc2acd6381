using Orvat.Framework.Analytics;

namespace Orvat.DeveVudodad.Merge;

/// <summary>Tells how long the player stays in which part of the market, and what they do there.</summary>
public interface IMergeAnalyticsLogger
{
    void StartDlg();

    void OpenBoard();

    void OpenCollection();

    void OpenNoTokens();

    void OpenCollectionInfo();

    void OpenMergeInfo();

    void OpenCollectionsProgress(MergeDlgInfo dlgInfo);

    void OpenCollectionsCompleted(MergeDlgInfo dlgInfo);

    void OpenInfoShredder();

    void OpenMergePass();

    void OpenFinalReward();

    void BackToPrevDlgType();

    void CloseDlg();
}

public sealed record MergeDlgInfo(int CollectionId);

/// <summary>A stretch of time in one part of the market.</summary>
public readonly record struct OnDlgMergeSignal(
    string DlgType, int MergeTokens, string Type, string NewCards, string MergedCards, string DeletedCards, string ReturnedCards, string CollectionInfo,
    int MergePassLevel, int StepTime, string ActionName);

[Event("dlg_merge", Firebase = "dlg_type merge_tokens type new_cards! merged_cards! deleted_cards! returned_cards! collection_info! merge_pass_level step_time action_name")]
public sealed record DlgMerge(
    int StepTime, string DlgType, int MergeTokens, string Type, string NewCards, string MergedCards, string DeletedCards, string ReturnedCards, string CollectionInfo,
    int MergePassLevel, string ActionName) : EventData;
