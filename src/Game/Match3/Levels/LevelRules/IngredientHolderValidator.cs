using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.LevelsChart.Impl.Validators;

/// <summary>
/// Whatever sinks finds a holder: each part of the field with ingredients has one below each column, also behind its portals. Blocks that never
/// go part the field.
/// </summary>
public sealed class IngredientHolderValidator : BaseLevelDesignValidator
{
    private const string PortalName = "Usko_Portal";

    [Authored] private SelectableInEditorContent<BaseSlotContent>[] _requiredContent = [];
    [Authored] private SelectableInEditorContent<BaseSlotContent>[] _requiredIngredients = [];

    /// <summary>Lets animals out, wherever it stands. None before the game has one.</summary>
    [Authored] private BaseSlotContent? _cage = null;

    private readonly HashSet<int> _checkedZones = [];
    private IMatch3ItemsProvider _match3ItemsProvider = null!;
    private IMatch3ResourcesProvider _match3ResourcesProvider = null!;
    private LevelDesign _levelDesign = null!;
    private List<string> _requiredContentNames = [];
    private Dictionary<int, List<SlotSettings>> _zones = [];
    private bool _isCageFound;

    public override void Initialize(IDataProvider dataProvider)
    {
        _match3ItemsProvider = dataProvider.GetData<IMatch3ItemsProvider>()!;
        _match3ResourcesProvider = dataProvider.GetData<IMatch3ResourcesProvider>()!;
    }

    public override string[] GetLevelDesignValidationMessages(LevelDesign design)
    {
        _levelDesign = design;
        _isCageFound = false;
        _checkedZones.Clear();
        _requiredContentNames = _requiredContent.GetNames();
        var immortal = _match3ItemsProvider.GetImmortalBlocks().ConvertAll(block => block.SceneObject.Name);
        _zones = design.GetSeparatedZones(immortal);
        var ingredients = _requiredIngredients.GetNames();
        var generator = _match3ResourcesProvider.DefaultGenerator.SceneObject.Name;
        var withIngredients = _zones.Keys.Where(zone => _zones[zone].Exists(slot => HasContent(slot, ingredients, generator))).ToList();

        List<string> messages = [.. CheckHolders(immortal)];
        foreach (var zone in withIngredients)
            CheckZone(zone, messages);
        if (_isCageFound)
            messages.AddRange(_zones.Values.Where(HasGapBelow).Select(_ => "LevelDesign contains cage, but has bottom slot without holder"));
        return [.. messages];
    }

    private static IEnumerable<SlotSettings> GetBottomSlots(List<SlotSettings> zone) =>
        zone.Where(slot => !zone.Exists(other => other.position == slot.position + Int2.Down));

    private IEnumerable<string> CheckHolders(List<string> immortal)
    {
        var holder = _match3ResourcesProvider.IngredientHolder.SceneObject.Name;
        foreach (var slot in _levelDesign.slots)
        {
            if (slot.GetSlotContent(holder) is null)
                continue;
            if (slot.HasAny(immortal))
                yield return $"The slot {slot.position} contains {holder} and immortal block!";
            if (_levelDesign.GetSlot(slot.position + Int2.Down) is { } below && !below.HasAny(immortal))
                yield return $"The slot {below.position} is under {holder}, but does not contain immortal block!";
        }
    }

    private void CheckZone(int id, List<string> messages)
    {
        if (!_checkedZones.Add(id))
            return;
        var zone = _zones[id];
        if (HasGapBelow(zone))
            messages.Add("LevelDesign contains ingredientsChip, but has slot without holder");
        foreach (var slot in GetBottomSlots(zone))
        {
            if (slot.GetSlotContent(PortalName) is not { } portal)
                continue;
            var exit = slot.position + (portal.parameters.Find(LevelItemAttributes.TARGET)?.Coordinate ?? Int2.Zero);
            if (_levelDesign.GetSlot(exit) is null)
                messages.Add($"LevelDesign contains slot[{slot.position.x}, {slot.position.y}] with portal, but without exit");
            foreach (var (behind, slots) in _zones)
                if (slots.Exists(other => other.position == exit))
                    CheckZone(behind, messages);
        }
    }

    private bool HasGapBelow(List<SlotSettings> zone) => GetBottomSlots(zone).Any(slot => !HasContent(slot, _requiredContentNames, null));

    /// <summary>Also what the slot's generator brings, if it is named. Notices cages on the way.</summary>
    private bool HasContent(SlotSettings slot, List<string> names, string? generator)
    {
        var isBrought = false;
        foreach (var content in slot.content)
        {
            if (names.Contains(content.name))
                return true;
            _isCageFound |= content.name == _cage?.SceneObject.Name;
            isBrought |= content.name == generator
                && content.TryGetId(out var id)
                && _levelDesign.GeneratorPatterns.Exists(list =>
                    list.GetPatternDataById(id)?.QueueItemsParameters.Exists(item => item.ChipName is not null && names.Contains(item.ChipName)) == true);
        }
        return isBrought;
    }
}
