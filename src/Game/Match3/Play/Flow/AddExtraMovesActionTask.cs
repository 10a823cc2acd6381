using Engine.Graphs;
using Orvat.DeveVudodad.HotOffers.Impl;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.Framework.Graphs;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Gives the moves that the player bought for this level after losing it. They are given with each try until it is won.</summary>
public sealed class AddExtraMovesActionTask : FrameworkActionTask<IMatch3Module>
{
    [Inject] private ISaveStateProvider _saveStateProvider = null!;
    [Inject] private IMatch3Module _match3Module = null!;
    [Inject] private Match3SceneSubmodule _match3SceneSubmodule = null!;
    [Inject] private IMatch3SessionInfoModule _sessionInfoModule = null!;

    /// <summary>From where the moves fly to their counter.</summary>
    public TaskParameter<Transform> EffectStartTransform { get; set; } = new();

    protected override void OnExecute()
    {
        IHotOffersSave hotOffers = _saveStateProvider.HotOffersSave;
        var count = hotOffers.GetExtraMovesByLevelName(_match3Module.CurrentLevelId ?? "");
        if (count == 0)
        {
            EndAction();
            return;
        }
        var from = EffectStartTransform.Get(Blackboard)?.Position ?? Vector3.Zero;
        _match3SceneSubmodule.InvokeAddedExtraMoves(count, from, true, () =>
        {
            _sessionInfoModule.CurrentSessionInfo?.AddMoves(count);
            EndAction();
        });
    }
}
