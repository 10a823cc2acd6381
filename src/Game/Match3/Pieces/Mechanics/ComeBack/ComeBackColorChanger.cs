using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Gives its content the level's next colour after each move.</summary>
public sealed class ComeBackColorChanger : BaseComeBackLogic
{
    [Inject] private IMatch3ResourcesProvider _match3ResourcesProvider = null!;
    [Inject] private IMatch3SessionInfoModule _sessionInfoModule = null!;
    private ItemColor[] _cashedLevelDesignColors = [];
    private IColored? _colored;

    protected override bool IsComeBackAllowed => _colored is not null && base.IsComeBackAllowed;

    protected override void OnContentSetupByContentInfoFinished(Slot slot, SlotContentData info)
    {
        base.OnContentSetupByContentInfoFinished(slot, info);
        _colored = SlotContent as IColored;
        _cashedLevelDesignColors =
        [
            .. from color in _sessionInfoModule.CurrentSessionInfo!.Design.GetPrimaryColorsWeights(_match3ResourcesProvider.DefaultChip.SceneObject.Name)
               where color.defaultWeight > 0
               select color.color,
        ];
    }

    protected override void OnComeBack()
    {
        if (_cashedLevelDesignColors.Length > 0)
            _colored!.Color = _cashedLevelDesignColors[(Array.IndexOf(_cashedLevelDesignColors, _colored.Color) + 1) % _cashedLevelDesignColors.Length];
    }
}
