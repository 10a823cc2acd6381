/*
 * Fills the container in one pass when a scene is set up: storage, user, device id and saves, then
 * the match-3 levels, segmentation, cut scenes and the levels chart. The authored configs go
 * unchanged into the match-3 binding, whichever module is chosen. NoMoreMoves comes last and acts
 * by itself once it is created.
 */
using Engine;
using Engine.Injection;
using Orvat.Analytics.Tech;
using Orvat.DeveVudodad.CutScenes;
using Orvat.DeveVudodad.CutScenes.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Tokens.Impl;
using Orvat.DeveVudodad.Tokens.Shop.Impl;
using Orvat.Framework.Platforms;
using Orvat.Framework.User;
using Orvat.HollinOfUsko.Balance.Impl;
using Orvat.HollinOfUsko.M3Segmentation;
using Orvat.HollinOfUsko.Match3.Impl;
using Orvat.HollinOfUsko.Saves;
using Tests.Context.Scripts;

namespace Workbench.Levels;

/// <summary>Binds what levels need of the whole game, and inert substitutes for those parts that have nothing to do with playing.</summary>
public sealed class LevelSurroundings : ContextInstaller
{
    [Authored] private CommonMatch3Config _config = null!;
    [Authored] private LevelsBalanceConfig _levelsBalance = null!;
    [Authored] private ProtoBalance _balance = null!;
    [Authored] private TokensResourcesProvider _tokens = null!;
    [Authored] private ShopResourcesProvider _shops = null!;

    /// <summary>The scene has a board of its own, and needs no other.</summary>
    [Authored] private bool _hasBoard = false;

    public override void InstallBindings()
    {
        Container.BindPersistentStorage().BindUserModule();
        Container.Bind<IDeviceId>().To<DeviceId>();
        Container.Bind<ITechAnalytics>().To<MockTechAnalytics>();
        Container.BindSaveState().BindSaveSignals();
        // Both branches hand over the same five assets and differ in the module type; only a scene
        // with its own board also gets MockCharacters.
        if (_hasBoard)
        {
            Container.BindLevelsAlone<LevelEditorMatch3Module>(_config, _levelsBalance, _balance, _tokens, _shops);
            Container.BindAll<MockCharacters>();
        }
        else
            Container.BindLevelsAlone<Match3Module>(_config, _levelsBalance, _balance, _tokens, _shops);
        Container.BindAll<MockMatch3Segmentation>();
        Container.BindCutScenes(new CutScenesResourcesProvider());
        Container.BindAll<MockLevelEditorLevelsChart>();
        // NonLazy creates it without waiting for a request. It works by subscribing in its
        // constructor, so an instance that nobody asks for would otherwise never listen.
        Container.BindAll<NoMoreMoves>().NonLazy();
    }
}
