using Orvat.DeveVudodad.Sound;
using Orvat.Framework.OrvatTween;
using Orvat.HollinOfUsko.Gui.Impl;

namespace Orvat.HollinOfUsko.UskanBingo;

/// <summary>A place on the programme: found, wanted next, or not to be known yet.</summary>
public sealed class UskanBingoTargetChip : UskanBingoChip
{
    /// <summary>Heard when it was found.</summary>
    [Authored] private ISoundData? _soundNegative = null;
    [Authored] private SceneObject _checkImage = null!;
    [Authored] private SceneObject _currentFrame = null!;
    [Authored] private ITweenSequenceData? _rewardTweenData = null;
    [Authored] private UskanBingoTargetChipBubbleHint _hint = null!;

    private IReadOnlyUskanBingoTileState _state = new UskanBingoTileState();

    public bool IsCurrent { get; private set; }

    public void Init(IReadOnlyUskanBingoTileState state, bool isCurrent, bool isImmediate)
    {
        _state = state;
        UpdateState(isCurrent, isImmediate);
    }

    public void UpdateState(bool isCurrent, bool isImmediate)
    {
        IsCurrent = isCurrent;
        _hint.SetMessage(_state.IsCollected, isCurrent);
        _checkImage.SetActive(_state.IsCollected);
        _currentFrame.SetActive(isCurrent && !_state.IsCollected);
        Turn(_state.IsCollected || isCurrent, isImmediate || !isCurrent);
    }

    public async ValueTask ShowPositiveAsync(CancellationToken cancellation)
    {
        await WaitForSurpriseAsync(cancellation);
        Play(_soundNegative);
        Celebrate();
        await Wait.Seconds(PositiveAnimationDuration, cancellation: cancellation);
        EndCelebration();
        _currentFrame.SetActive(false);
        _checkImage.SetActive(_state.IsCollected);
    }

    public ValueTask ShowNegativeAsync(CancellationToken cancellation) => Wait.Seconds(NegativeAnimationDuration, cancellation: cancellation);

    public void ShowReward() => Celebrate(_rewardTweenData);

    public void EndReward() => EndCelebration();
}

public sealed class UskanBingoTargetChipBubbleHint : BubbleHint
{
    [Authored] private string _activeHintText = "";
    [Authored] private string _currentHintText = "";
    [Authored] private string _lokedHintText = "";

    private bool _isCollected;
    private bool _isCurrent;

    public void SetMessage(bool isCollected, bool isCurrent)
    {
        (_isCollected, _isCurrent) = (isCollected, isCurrent);
        SetTextLocaleKey(GetLocalKey());
    }

    public string GetLocalKey() => _isCollected ? _activeHintText : _isCurrent ? _currentHintText : _lokedHintText;

    public override void Initialize(Framework.IDataProvider? dataProvider, bool isShowSingleReward)
    {
        base.Initialize(dataProvider, isShowSingleReward);
        SetTextLocaleKey(GetLocalKey());
    }
}
