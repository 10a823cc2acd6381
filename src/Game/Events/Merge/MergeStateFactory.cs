using Newtonsoft.Json;
using Orvat.Framework.Assets;
using Orvat.HollinOfUsko.FeatureToggle;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.Merge.Impl;

/// <summary>Reads the state of an event that goes on, and makes that of a new one.</summary>
public sealed class MergeStateFactory(MergeResourcesProvider resources, IAssets assets, IFeatureToggle featureToggle, ISaveStateProvider saves)
{
    private MergeSkinsProvider Skins => assets.GetAsset(resources.MergeSkinsProvider)!;

    public MergeState Create(int month)
    {
        var skin = Skins.GetSkinByMonth(month) ?? throw new InvalidOperationException("The market has no season");
        return new MergeState
        {
            Config = ReplaceKnownFaces(GetBalance() ?? new MergeConfig(), skin),
            MergeFieldState = CreateField(skin.StartFieldState),
            SeasonName = skin.SeasonName,
        };
    }

    /// <summary>It keeps its balance, but for what others pay meanwhile.</summary>
    public MergeState? Read(string json)
    {
        try
        {
            var state = RecordJson.Read<MergeState>(json);
            if (GetBalance() is { } balance)
                state.Config.SetNewModificationsBalance(balance.MergeRewardsModificationsBalance);
            return state;
        }
        catch (JsonException exception)
        {
            Log.Exception(exception);
            return null;
        }
    }

    public MergeSeasonResources GetSkin(MergeState state, int month) => Skins.GetSkinByName(state.SeasonName) ?? Skins.GetSkinByMonth(month)!;

    private static MergeFieldState CreateField(MergeCellStatus[,] start) => new()
    {
        Columns = [.. Enumerable.Range(0, start.GetLength(0)).Select(x => new MergeColumn
        {
            Cells = [.. Enumerable.Range(0, start.GetLength(1)).Select(y => new MergeCellState { Status = start[x, y] })],
        })],
    };

    /// <summary>Who has a season's face already gets what the balance names beside it.</summary>
    private MergeConfig ReplaceKnownFaces(MergeConfig balance, MergeSeasonResources skin) => balance with
    {
        RewardsByPoints = [.. balance.RewardsByPoints.Select(step => step with { Reward = ReplaceKnownFace(step.Reward, skin.StepRewardAvatarId) })],
        CompleteRewards = [.. balance.CompleteRewards.Select(reward => ReplaceKnownFace(reward, skin.CompleteRewardAvatarId))],
    };

    private MergeReward ReplaceKnownFace(MergeReward reward, string avatarId) =>
        reward is { RewardType: MergeMilestoneRewardType.Avatar, Token.Amount: > 0 }
        && (saves.UserProfileSave.IsAvatarUnlocked(avatarId) || saves.UserProfileSave.IsAvatarReadyForUnlock(avatarId))
            ? reward with { RewardType = MergeMilestoneRewardType.Token }
            : reward;

    private MergeConfig? GetBalance() =>
        assets.GetAsset(resources.MergeConfigProvider)!.Configs.ReadVariant(featureToggle.GetMergeBalance(), nameof(MergeAction));
}
