using Orvat.DeveVudodad.Sound;
using Orvat.HollinOfUsko.Gui.Impl;

namespace Orvat.HollinOfUsko.UskanBingo;

/// <summary>A leaf that somebody sits under. Whoever is found by mistake ducks again.</summary>
public sealed class UskanBingoCustomChip : UskanBingoChip
{
    [Authored] private SceneObject _vfxNegative = null!;
    [Authored] private UskanBingoCustomChipBubbleHint _hint = null!;
    [Authored] private ISoundData? _soundHalfRotate = null;

    private bool _isFaceUp;

    /// <summary>With the place on the board.</summary>
    public event Action<int>? OnClick;

    /// <summary>-1 while it doesn't lie on the board.</summary>
    public int Index { get; private set; } = -1;

    public void Init(int index)
    {
        Index = index;
        _isFaceUp = false;
        EndCelebration();
        _vfxNegative.SetActive(false);
        Turn(isFaceUp: false, isImmediate: true);
    }

    public void Release()
    {
        Index = -1;
        OnClick = null;
    }

    public void ShowHint() => _hint.Show();

    public async ValueTask ShowPositiveAsync(CancellationToken cancellation)
    {
        TurnWithSound(isFaceUp: true);
        await WaitForSurpriseAsync(cancellation);
        Celebrate();
        await Wait.Seconds(PositiveAnimationDuration, cancellation: cancellation);
        EndCelebration();
        TurnWithSound(isFaceUp: false);
    }

    public async ValueTask ShowNegativeAsync(CancellationToken cancellation)
    {
        TurnWithSound(isFaceUp: true);
        await WaitForSurpriseAsync(cancellation);
        _vfxNegative.SetActive(true);
        await Wait.Seconds(NegativeAnimationDuration, cancellation: cancellation);
        _vfxNegative.SetActive(false);
        TurnWithSound(isFaceUp: false);
    }

    protected override void OnWake() => Button.Clicked += () =>
    {
        // Who can be seen already doesn't cost another token.
        if (!_isFaceUp)
            OnClick?.Invoke(Index);
    };

    private void TurnWithSound(bool isFaceUp)
    {
        _isFaceUp = isFaceUp;
        Play(_soundHalfRotate);
        Turn(isFaceUp, isImmediate: false);
    }
}

public sealed class UskanBingoCustomChipBubbleHint : BubbleHint
{
    [Authored] private string _hintText = "";

    public void Show()
    {
        SetTextLocaleKey(_hintText);
        ShowBubbleHint();
    }
}
