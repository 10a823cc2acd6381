/*
 * Fills the container with what a level asks for: storage, user, saves, time scale, the match-3
 * services and their balance. Mocks and classes that do nothing take the place of analytics, level
 * selectors and progress. The user is resolved last, since that needs the bindings made before it.
 */
using Engine;
using Engine.Injection;
using Orvat.Analytics.Tech;
using Orvat.DeveVudodad.LevelSelectors.Impl;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.Framework.Platforms;
using Orvat.Framework.TimeScale;
using Orvat.Framework.TimeScale.Impl;
using Orvat.Framework.User;
using Orvat.HollinOfUsko.Balance.Data;
using Orvat.HollinOfUsko.Match3.Impl;
using Orvat.HollinOfUsko.Saves;

namespace Gallery.Levels;

/// <summary>Binds what levels need of the whole game, and inert substitutes for those parts that have nothing to do with playing.</summary>
public sealed class LevelSurroundings : ContextInstaller
{
    [Authored] private CommonMatch3Config _config = null!;
    [Authored] private LevelsBalanceConfig _levelsBalance = null!;

    public override void InstallBindings()
    {
        Container.BindPersistentStorage().BindUserModule();
        Container.Bind<IDeviceId>().To<DeviceId>();
        Container.Bind<ITechAnalytics>().To<MockTechAnalytics>();
        Container.BindSaveState().BindSaveSignals();
        Container.BindAll<TimeScaleController>();
        Container.BindMatch3(_config, _levelsBalance);
        // The balance is a Protocol Buffers message stored as a binary asset; if the asset is
        // missing, installing ends with an exception here.
        BindBalance(BalanceData.Parser.ParseFrom(Assets.Load<TextAsset>("balance/balance")!.Bytes));
        Container.BindMatch3Mocks();
        Container.BindAll<MockLevelSelectors>();
        Container.BindAll<OpenLevelsChart>();
        Container.BindAll<NoGameProgress>();
        Container.BindAll<NoMoreMoves>().NonLazy();
        // Signing in opens the player's save.
        Container.Resolve<IUser>();
    }

    /// <summary>
    /// Binds three parts of the balance under their own interfaces, so that a class can ask for
    /// just the part it reads.
    /// </summary>
    private void BindBalance(BalanceData balance)
    {
        Container.Bind<IMatch3RewardsBalancePart>().ToInstance(balance.Match3Rewards);
        Container.Bind<IMatch3ExtraMovesBalancePart>().ToInstance(balance.Match3ExtraMovesBalance);
        Container.Bind<IBombBalancePart>().ToInstance(balance.Match3Points);
    }
}
