using Engine.UI;
using Orvat.DeveVudodad.Tokens;
using Orvat.DeveVudodad.Tokens.Impl;
using Orvat.Framework;
using Orvat.Framework.Localization;

namespace Orvat.DeveVudodad.LiveOps.Impl.LavaQuest;

/// <summary>Those who made it, and what each of them gets.</summary>
public sealed class LavaQuestRewardView : FrameworkBehaviour<ILavaQuest>
{
    [Inject] private IInstantiator _instantiator = null!;
    [Inject] private ILocalization _localization = null!;
    [Inject] private LavaQuestResources _resources = null!;

    [Authored] private SceneObject _playerContainer = null!;
    [Authored] private SceneObject _botsContainer = null!;
    [Authored] private SceneObject _items = null!;
    [Authored] private Text _textMessage = null!;

    /// <summary>With a place for how many there are.</summary>
    [Authored] private string _messageKey = "";
    [Authored] private string _oneWinnerMessageKey = "";
    [Authored] private int _botsMax = 4;
    [Authored] private Button _continue = null!;

    private TaskCompletionSource? _end;

    /// <summary>Until the player goes on. It stays, for the window closes with it.</summary>
    /// <param name="players">The player is the first.</param>
    public async ValueTask ShowAsync(IReadOnlyList<ITransaction> transactions, IReadOnlyList<PlayerData> players, CancellationToken cancellation)
    {
        _end = new TaskCompletionSource();
        SceneObject.SetActive(true);
        _items.GetComponent<IDataListConsumer>()!.SetData([.. transactions], null);
        for (var i = 0; i <= _botsMax && i < players.Count; i++)
        {
            _instantiator.Create(_resources.LavaPlayerTemplate, i == 0 ? _playerContainer : _botsContainer).RequireComponent<LavaPlayer>()
                .Initialize(new PlayerViewData(players[i], willDead: false));
        }
        _textMessage.Value = players.Count == 1 ? _localization.GetText(_oneWinnerMessageKey) : _localization.Format(_messageKey, players.Count);
        await _end.Task.WaitAsync(cancellation);
    }

    protected override void OnWake()
    {
        base.OnWake();
        _continue.Clicked += () => _end?.TrySetResult();
    }
}

/// <summary>What there is to be won.</summary>
public sealed class LavaQuestFinalRewardView : FrameworkBehaviour<ILavaQuest>
{
    [Inject] private ILavaQuest _model = null!;
    [Inject] private IInstantiator _instantiator = null!;

    [Authored] private SceneObject _rewardContainer = null!;
    [Authored] private SceneObject _rewardItemTemplate = null!;

    protected override void OnWake()
    {
        base.OnWake();
        foreach (var reward in _model.GetMainReward())
            _instantiator.Create(_rewardItemTemplate, _rewardContainer).RequireComponent<LavaQuestRewardItemView>().SetData(new Transaction(reward.TokenId, reward.Amount));
    }
}

public sealed class LavaQuestRewardItemView : FrameworkBehaviour<ITokens>, IDataConsumer<ITransaction>
{
    [Inject] private ITokens _tokens = null!;

    [Authored] private Image _icon = null!;
    [Authored] private Text _amountText = null!;

    public void SetData(ITransaction? transaction)
    {
        if (transaction is null)
            return;
        _icon.Sprite = _tokens.GetTokenById(transaction.TokenId)?.Icon;
        _amountText.Value = $"{transaction.Value}";
    }
}
