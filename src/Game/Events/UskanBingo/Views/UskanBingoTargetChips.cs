namespace Orvat.HollinOfUsko.UskanBingo;

/// <summary>The programme: who has to be found, in which order. It has a chip for each tile.</summary>
public sealed class UskanBingoTargetChips : Component
{
    [Inject] private IUskanBingo _uskanBingo = null!;

    [Authored] private List<UskanBingoTargetChip> _chips = [];
    [Authored] private float _delayBetweenMoveChips = 0.05f;
    [Authored] private float _durationChipMove = 1;
    [Authored] private float _prepareForNextStateDuration = 1;

    private IReadOnlyUskanBingoTileState? Wanted => _uskanBingo.CurrentTargetTileLayout.FirstOrDefault(tile => !tile.IsCollected);

    private UskanBingoTargetChip? Current => _chips.Find(chip => chip is { IsCurrent: true, SceneObject.IsActive: true });

    public void Init(bool isEventFinished)
    {
        Hide();
        if (isEventFinished)
            return;
        foreach (var chip in LayOut(isCurrentShown: true))
            chip.SceneObject.SetActive(true);
    }

    public void Hide() => _chips.ForEach(chip => chip.SceneObject.SetActive(false));

    public async ValueTask InitAndShowNewChips(CancellationToken cancellation)
    {
        Hide();
        var chips = LayOut(isCurrentShown: false);
        await Deal(chips, _delayBetweenMoveChips, _durationChipMove, cancellation);
    }

    public async ValueTask HideAllChipsAnimationAsync(CancellationToken cancellation)
    {
        foreach (var tile in _uskanBingo.CurrentTargetTileLayout)
        {
            _chips[tile.Index].MoveToLeftTarget();
            await Wait.Seconds(_delayBetweenMoveChips, cancellation: cancellation);
        }
    }

    public ValueTask ShowCurrentPositiveAsync(CancellationToken cancellation) => Current?.ShowPositiveAsync(cancellation) ?? ValueTask.CompletedTask;

    public ValueTask ShowCurrentNegativeAsync(CancellationToken cancellation) => Current?.ShowNegativeAsync(cancellation) ?? ValueTask.CompletedTask;

    /// <summary>Lets the next one be seen.</summary>
    public void UpdateStateChips()
    {
        foreach (var tile in _uskanBingo.CurrentTargetTileLayout)
            _chips[tile.Index].UpdateState(tile == Wanted, isImmediate: tile != Wanted);
    }

    /// <summary>All have been found.</summary>
    public async ValueTask PlayRewardAnimationAsync(CancellationToken cancellation)
    {
        _chips.ForEach(chip => chip.ShowReward());
        await Wait.Seconds(_prepareForNextStateDuration, cancellation: cancellation);
        _chips.ForEach(chip => chip.EndReward());
    }

    /// <summary>Also deals the leaves of the board.</summary>
    internal static async ValueTask Deal(IReadOnlyList<UskanBingoChip> chips, float delay, float duration, CancellationToken cancellation)
    {
        foreach (var chip in chips)
        {
            chip.SetVisible(false);
            chip.SceneObject.SetActive(true);
        }
        foreach (var chip in chips)
        {
            await Wait.Seconds(delay, cancellation: cancellation);
            chip.MoveToDefaultTarget();
        }
        await Wait.Seconds(duration, cancellation: cancellation);
    }

    private List<UskanBingoTargetChip> LayOut(bool isCurrentShown)
    {
        var chips = new List<UskanBingoTargetChip>();
        foreach (var tile in _uskanBingo.CurrentTargetTileLayout)
        {
            var chip = _chips[tile.Index];
            chip.SceneObject.SiblingIndex = int.MaxValue;
            chip.SetVisible(true);
            chip.Init(tile, isCurrentShown && tile == Wanted, isImmediate: false);
            chips.Add(chip);
        }
        return chips;
    }
}
