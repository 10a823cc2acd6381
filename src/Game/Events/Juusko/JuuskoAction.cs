using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl.TokenEvents;
using Orvat.Framework.Assets;
using Orvat.Framework.Saves;
using Orvat.HollinOfUsko.FeatureToggle;

namespace Orvat.HollinOfUsko.Juusko;

public sealed class JuuskoAction(
    LiveOpsActionLaunchData launchData, LiveOpsActionServices services, TokenEventServices eventServices, JuuskoResourcesProvider resources, JuuskoModel model)
    : TokenEventAction<JuuskoModel, JuuskoState, JuuskoConfig>(launchData, services, eventServices, resources, model)
{
    public const string ACTION_TYPE_STRING = "juusko";

    public JuuskoConfig? Balance => State?.Config;

    public override string AnalyticsShortName => "jm";

    public override string ExtraShowTargetType => IsTimerFinished ? "finish" : base.ExtraShowTargetType;

    protected override string BalanceVariant => EventServices.FeatureToggle.GetJuuskoBalance();

    protected override SaveTrigger SaveTrigger => SaveTrigger.Juusko;

    protected override bool WasTutorialShown
    {
        get => Save.WasJuuskoTutorialShown;
        set => Save.WasJuuskoTutorialShown = value;
    }

    protected override JuuskoState CreateState(JuuskoConfig balance) =>
        new() { Config = balance, TokensCount = balance.NumberStartTokens };

    protected override void RefreshBundleNames(JuuskoState state, JuuskoConfig balance)
    {
        foreach (var (saved, current) in state.Config.Chests.Zip(balance.Chests))
            saved.SetBundleName(current.BundleName);
    }

    protected override void OnStart()
    {
        Event.OnTurnMade += TellTurn;
        base.OnStart();
    }

    protected override void OnFinish()
    {
        base.OnFinish();
        Event.OnTurnMade -= TellTurn;
    }

    protected override void OnTimeIsUp() => NeedExtraShowWindow = true;

    protected override void OnTutorialStart() => Event.OverrideFirstDiceValue();

    private void TellTurn(TurnData turn) => TrySetActivateActionResult();
}

public sealed class JuuskoResourcesProvider : TokenEventResources<JuuskoConfig>
{
    [Authored] private Dictionary<string, DocumentReference<JuuskoConfig>> _juuskoConfigs = [];

    public override IReadOnlyDictionary<string, DocumentReference<JuuskoConfig>> Configs => _juuskoConfigs;
}
