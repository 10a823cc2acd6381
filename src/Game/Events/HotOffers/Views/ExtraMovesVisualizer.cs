using Engine.UI;
using Orvat.DeveVudodad.Match3;
using Orvat.Framework;
using Orvat.HollinOfUsko.LevelWindows;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.HotOffers.Impl;

/// <summary>Shows before a level the moves that were bought for it.</summary>
public sealed class ExtraMovesVisualizer : FrameworkBehaviour<IMatch3Module>
{
    [Inject] private ISaveStateProvider _saveStateProvider = null!;
    [Authored] private SceneObject _badge = null!;
    [Authored] private Text _amount = null!;

    protected override void OnStart()
    {
        IHotOffersSave save = _saveStateProvider.HotOffersSave;
        var moves = save.GetExtraMovesByLevelName(SceneObject.RequireComponent<IPlayLevelWindow>().LevelId);
        _badge.SetActive(moves > 0);
        _amount.Value = $"+{moves}";
    }
}
