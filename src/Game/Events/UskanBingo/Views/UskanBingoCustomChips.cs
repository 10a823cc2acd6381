using Orvat.DeveVudodad.Sound;

namespace Orvat.HollinOfUsko.UskanBingo;

/// <summary>The board: the same tiles, face down, in another order.</summary>
public sealed class UskanBingoCustomChips : Component
{
    [Inject] private IUskanBingo _uskanBingo = null!;
    [Inject] private ISound _soundPlayer = null!;

    [Authored] private UskanBingoShowWindow _uskanBingoShowWindow = null!;
    [Authored] private List<UskanBingoCustomChip> _chips = [];
    [Authored] private float _delayBetweenMoveChips = 0.05f;
    [Authored] private float _durationChipMove = 1;

    /// <summary>Heard when the leaves are dealt.</summary>
    [Authored] private ISoundData? _sound = null;

    public void Init(bool isEventFinished)
    {
        Hide();
        if (isEventFinished)
            return;
        foreach (var chip in LayOut())
            chip.SceneObject.SetActive(true);
    }

    public void Hide() => _chips.ForEach(chip => chip.SceneObject.SetActive(false));

    public async ValueTask InitAndShowNewChips(CancellationToken cancellation)
    {
        _soundPlayer.PlaySound(_sound);
        Hide();
        await UskanBingoTargetChips.Deal(LayOut(), _delayBetweenMoveChips, _durationChipMove, cancellation);
    }

    public async ValueTask HideAllChipsAnimationAsync(CancellationToken cancellation)
    {
        foreach (var tile in _uskanBingo.CurrentCustomTileLayout)
        {
            _chips[tile].MoveToLeftTarget();
            await Wait.Seconds(_delayBetweenMoveChips, cancellation: cancellation);
        }
    }

    public ValueTask ShowPositiveAsync(int index, CancellationToken cancellation) => Find(index)?.ShowPositiveAsync(cancellation) ?? ValueTask.CompletedTask;

    public ValueTask ShowNegativeAsync(int index, CancellationToken cancellation) => Find(index)?.ShowNegativeAsync(cancellation) ?? ValueTask.CompletedTask;

    public void ShowHint(int index) => Find(index)?.ShowHint();

    public void SetInteractableChips(bool value) => _chips.ForEach(chip => chip.SetInteractable(value));

    private UskanBingoCustomChip? Find(int index) => _chips.Find(chip => chip.Index == index);

    private List<UskanBingoCustomChip> LayOut()
    {
        _chips.ForEach(chip => chip.Release());
        var chips = new List<UskanBingoCustomChip>();
        for (var place = 0; place < _uskanBingo.CurrentCustomTileLayout.Count; place++)
        {
            var chip = _chips[_uskanBingo.CurrentCustomTileLayout[place]];
            chip.SceneObject.SiblingIndex = int.MaxValue;
            chip.SetVisible(true);
            chip.Init(place);
            chip.OnClick += _uskanBingoShowWindow.ChipOnClick;
            chips.Add(chip);
        }
        return chips;
    }
}
