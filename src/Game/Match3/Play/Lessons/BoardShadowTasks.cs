using Engine.Graphs;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Rules;
using Orvat.Framework.Assets;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Darkens the board but for some cells, and not the panels. The player can play on all the same. Where there is nothing to show, nothing gets dark.</summary>
public class TutorialShowShadowWithSlotHoles : LevelRuleActionTask
{
    [Inject] private Content _content = null!;

    public TaskParameter<Int2[]> HolePositions { get; set; } = new();

    public TaskParameter<SceneObject> SaveToTarget { get; set; } = new();

    protected sealed override void Change(LevelRule rule, SessionInfo session)
    {
        if (FindHoles().ToList() is not { Count: > 0 } holes || _content.Emit((TutorialTilemapMaskRenderer?)null) is not { } mask)
            return;
        mask.Build(holes);
        SaveToTarget.Set(Blackboard, mask.SceneObject);
        OnLetGo(mask.Hide);
    }

    protected virtual IEnumerable<Int2> FindHoles() => HolePositions.Get(Blackboard) ?? [];
}

/// <summary>Leaves what is new in the level light.</summary>
public sealed class TutorialShowShadowByCurrentMechanicTutorialData : TutorialShowShadowWithSlotHoles
{
    [Inject] private CurrentMechanicTutorial _currentTutorial = null!;
    [Inject] private Slots _slots = null!;
    [Inject] private IAssets _assets = null!;

    protected override IEnumerable<Int2> FindHoles()
    {
        var pieces = _currentTutorial.Find()?.HighlightedMechanicsReferences.Select(_assets.GetAsset).ToList() ?? [];
        return _slots.All.Where(slot => slot.GetContent().Exists(IsShown) || (slot.ConnectedTeleport is { } teleport && IsShown(teleport)))
            .Concat(ILiveContent.GetAll<BaseHiddenArea>(area => pieces.Contains(area.Original)).SelectMany(area => area.OccupiedSlots))
            .Select(slot => slot.position);

        bool IsShown(BaseSlotContent content) => pieces.Contains(content.Original) && content.Destroyable is not { IsDestroying: true };
    }
}

/// <summary>Ends what <see cref="TutorialShowShadowWithSlotHoles"/> shows.</summary>
public sealed class TutorialHideShadowWithSlotHoles : LevelRuleActionTask
{
    public TaskParameter<SceneObject> TargetInstance { get; set; } = new();

    protected override void Change(LevelRule rule, SessionInfo session) => TargetInstance.Get(Blackboard)?.GetComponent<TutorialTilemapMaskRenderer>()?.Hide();
}
