using Engine.Graphs;
using Orvat.DeveVudodad.CutScenes.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Features.MatchThreeSwap;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Whether there is something to be said about a bonus on the board, and a move that uses it.</summary>
public abstract class BonusLessonConditionTask : LessonMoveConditionTask
{
    [Inject] private ICutScenesSavesPart _cutScenesSaves = null!;

    /// <summary>The key of what there is to be said about it.</summary>
    public TaskParameter<string> Words { get; set; } = new();

    /// <summary>What the player's save then remembers, so that it is not said again.</summary>
    public TaskParameter<string> Memory { get; set; } = new();

    /// <summary>The key of what is said once it was used.</summary>
    public TaskParameter<string> Praise { get; set; } = new();

    public SceneObject TapPointer { get; set; } = null!;

    public SceneObject SwapPointer { get; set; } = null!;

    /// <summary>The one of both that shows how the bonus is used.</summary>
    public TaskParameter<SceneObject> Pointer { get; set; } = new();

    /// <summary>Where the bonus flies to, if it does.</summary>
    public TaskParameter<List<Int2>> Goal { get; set; } = new();

    protected bool WasSaid(string memory) => _cutScenesSaves.WasCutSceneShown(memory);

    protected void Save(Move use, string words, string memory, string praise)
    {
        var goal = use.Solution.Contents[0] is IBoomerang ? FindGoal(use.From) : [];
        Save(use, goal);
        Pointer.Set(Blackboard, use.From == use.To ? TapPointer : SwapPointer);
        Goal.Set(Blackboard, goal);
        Words.Set(Blackboard, words);
        Memory.Set(Blackboard, memory);
        Praise.Set(Blackboard, praise);
    }

    /// <summary>Most bonuses are tapped.</summary>
    protected static bool IsTap(Move move) => move.From == move.To && move.Solution.Contents is [IBomb and not IRainbowBallBomb];

    protected static bool IsWanted(BaseSlotContent content, HashSet<ItemColor> wantedColors) => content.Colored is { } colored && wantedColors.Contains(colored.Color);

    /// <summary>The farther it flies, the better it is seen.</summary>
    private List<Int2> FindGoal(Int2 from)
    {
        var wantedColors = FindWantedColors();
        return
        [
            .. Slots.All.Where(slot => slot.GetTopContent() is { } content && IsWanted(content, wantedColors))
                .OrderByDescending(slot => Vector2.Distance((Vector2)slot.position, (Vector2)from)).Select(slot => slot.position).Take(1),
        ];
    }
}
