using Orvat.DeveVudodad.StoryPoints;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.Framework.Gui;

namespace Orvat.DeveVudodad.ReturnReward.Impl;

public sealed record ReturnRewardWindowData(ITransaction[] Transactions);

/// <summary>Gives the reward and shows it until its window is closed.</summary>
public sealed class ReturnRewardEventExecutor : WindowStoryPointEventExecutor<IReturnReward>
{
    [Inject] private IReturnReward _returnReward = null!;
    [Inject] private IViewStack _viewStack = null!;
    [Inject] private ITokens _tokens = null!;

    [Authored] private AssetReference<SceneObject> _rewardWindow = new();

    protected override Task Show(IDataProvider? data)
    {
        _returnReward.GiveReward(out var transactions);
        return _viewStack.ShowGoods(
            _tokens, new ViewData(_rewardWindow, LayersId.Main, new DataProvider(new ReturnRewardWindowData(transactions))), transactions);
    }
}

/// <summary>Lists what the player has been given.</summary>
public sealed class ReturnRewardWindow : Component, IDataConsumer
{
    [Authored] private IDataListConsumer? _items = null;

    public void SetData(IDataProvider? dataProvider)
    {
        if (dataProvider?.GetData<ReturnRewardWindowData>() is { } reward)
            _items?.SetData(reward.Transactions, null);
    }
}
