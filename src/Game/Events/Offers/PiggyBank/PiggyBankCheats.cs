using Engine.UI;
using Orvat.DeveVudodad.LiveOps;
using Orvat.Framework.Cheats;

namespace Orvat.DeveVudodad.Offers.Impl;

/// <summary>Fills the piñata without any levels.</summary>
public sealed class PiggyBankCheatsPart : BaseCheatsPartGeneric<ILiveOpsActionLauncher>
{
    private const string Category = "Events/Piggy Bank";

    [Cheat]
    public IEnumerable<CheatItem> Entries() =>
    [
        .. new[] { 5, 20, 50 }.Select(crystals => Button(Category, $"+{crystals}", () => Pinata?.Crystals += crystals)),
        Field<int>(Category, "Set crystals", crystals => Pinata?.Crystals = crystals),
    ];

    private PiggyBankAction? Pinata => Module.GetLaunchedLiveOpsAction<PiggyBankAction>();
}

/// <summary>The same in its window.</summary>
public sealed class AddPiggyBankProgressButton : CheatComponent<ILiveOpsActionLauncher>
{
    [Inject] private ILiveOpsActionLauncher _launcher = null!;
    [Authored] private int _step = 10;
    [Authored] private Button _button = null!;
    [Authored] private PinataOfferWindow _pinataOfferWindow = null!;

    protected override void OnWake()
    {
        base.OnWake();
        _button.Clicked += AddProgress;
    }

    protected override void OnDestroy() => _button.Clicked -= AddProgress;

    private void AddProgress()
    {
        _launcher.GetLaunchedLiveOpsAction<PiggyBankAction>()?.Crystals += _step;
        _pinataOfferWindow.UpdateView();
    }
}
