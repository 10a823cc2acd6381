using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Knows the colours of the level, in the order in which a content takes them after each move.</summary>
public abstract class BaseComeBackColorChanger : BaseComeBackLogic
{
    [Inject] private IMatch3ResourcesProvider _match3ResourcesProvider = null!;
    [Inject] private IMatch3SessionInfoModule _sessionInfoModule = null!;
    private ItemColor[] _cashedLevelDesignColors = [];

    protected override void OnContentSetupByContentInfoFinished(Slot slot, SlotContentData info)
    {
        base.OnContentSetupByContentInfoFinished(slot, info);
        _cashedLevelDesignColors =
        [
            .. from color in _sessionInfoModule.CurrentSessionInfo!.Design.GetPrimaryColorsWeights(_match3ResourcesProvider.DefaultChip.SceneObject.Name)
               where color.defaultWeight > 0
               select color.color,
        ];
    }

    /// <summary>A level without colours changes nothing.</summary>
    protected ItemColor GetNextLevelDesignColor(ItemColor color) => _cashedLevelDesignColors.Length == 0
        ? color
        : _cashedLevelDesignColors[(Array.IndexOf(_cashedLevelDesignColors, color) + 1) % _cashedLevelDesignColors.Length];
}
