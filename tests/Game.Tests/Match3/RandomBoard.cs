using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using LevelExtensionInfo = Orvat.DeveVudodad.Match3.Impl.Core.BaseLevelExtension.LevelExtensionInfo;
using Type = Orvat.DeveVudodad.Match3.Impl.Core.SlotContentData.Type;

namespace Game.Tests.Match3;

/// <summary>
/// Draws levels from a seed: any outline, with anything anywhere, whether it makes sense or not. Who adds a piece to the game adds a line to
/// the table.
/// </summary>
internal sealed class RandomBoard
{
    private const int SmallestSide = 4;
    private const int LargestSide = 9;

    /// <summary>The largest share of the slots that a piece comes into.</summary>
    private const float LargestShare = 0.12f;

    /// <summary>The contents of single slots, with what a level file says of each.</summary>
    private static readonly Piece[] Pieces =
    [
        new("ColorChip", Type.Chip, Colored),
        new("RocketHorizontal", Type.Chip),
        new("RocketVertical", Type.Chip),
        new("Bomb", Type.Chip),
        new("Boomerang", Type.Chip),
        new("RainbowBall", Type.Chip),
        new("Acorn", Type.Chip),
        new("Crate", Type.Block, Layered),
        new("ColoredBox", Type.Block, Colored),
        new("Ice", Type.Block, (board, at) => Layered(board, at, 2)),
        new("Rope", Type.Block, (board, at) => Layered(board, at, 2)),
        new("Chain", Type.Modifier, (board, at) => Layered(board, at, 2)),
        new("Cloud", Type.Modifier),
        new("Glass", Type.Modifier),
        new("ChainBlock", Type.Block, (board, at) => [.. Layered(board, at, 1), new LevelParameter(LevelItemAttributes.VIEW_VARIANT) { Int = board._chance.Next(2) }]),
        new("Gnome", Type.Block, (board, at) => Layered(board, at, 2)),
        new("FireworksTub", Type.Block, Layered),
        new("Firecracker", Type.Chip),
        new("StoneTile", Type.Modifier, (board, at) => Layered(board, at, 2)),
        new("Potion", Type.Block, (board, at) => [.. Colored(board, at), new LevelParameter(LevelItemAttributes.INDEX) { Int = board._chance.Next(3) }]),
        new("Bud", Type.Block, (board, _) => [new LevelParameter(LevelItemAttributes.INDEX) { Int = board._chance.Next(3) }]),
        new("Mushrooms", Type.Block, (board, at) => Layered(board, at, 2)),
        new("Dandelion", Type.Block, (board, at) => Layered(board, at, 2)),
        new("Daisies", Type.Modifier),
        new("Kettle", Type.Block),
        new("Idol", Type.Block, Layered),
        new("Drum", Type.Block),
        new("Boiler", Type.Block),
        new("Pipe", Type.Block),
        new("Cage", Type.Block, (board, at) => [.. Layered(board, at, 2), new LevelParameter(LevelItemAttributes.SIZE_X) { Int = 2 }, new LevelParameter(LevelItemAttributes.SIZE_Y) { Int = 2 }, new LevelParameter(LevelItemAttributes.VIEW_VARIANT) { Int = board._chance.Next(2) }]),
        new("Sun", Type.Block, (board, at) => [.. Layered(board, at), new LevelParameter(LevelItemAttributes.SIZE_X) { Int = 2 }, new LevelParameter(LevelItemAttributes.SIZE_Y) { Int = 2 }, new LevelParameter(LevelItemAttributes.COUNT) { Int = board._chance.Next(4) }, new LevelParameter(LevelItemAttributes.ACTIVE) { Bool = board._chance.Next(3) == 0 }]),
        new("Sunflower", Type.Block),
        new("Casket", Type.Block, (board, at) => [.. Layered(board, at), new LevelParameter(LevelItemAttributes.SIZE_X) { Int = 2 }, new LevelParameter(LevelItemAttributes.SIZE_Y) { Int = 2 }]),
        new("CageToucan", Type.Chip),
        new("CagePangolin", Type.Chip),
        new("JadeFrog", Type.Chip),
        new("Barrel", Type.Block, (board, _) => [new LevelParameter(LevelItemAttributes.IS_HORIZONTAL) { Bool = board.Happens(0.5f) }]),
        new("Cannon", Type.Block, (board, at) => [.. Colored(board, at), new LevelParameter(LevelItemAttributes.SIDE) { Int = 2 * board._chance.Next(4) }, new LevelParameter(LevelItemAttributes.COUNT) { Int = board._chance.Range(1, 12) }, new LevelParameter(LevelItemAttributes.ORDER) { Int = board._chance.Next(3) }]),
        new("Pinata", Type.Chip, (board, at) => Layered(board, at, 2)),
        new("Sweet", Type.Chip, (board, at) => Layered(board, at, 2)),
        new("WateringCan", Type.Block),
        new("Gift", Type.Block, (board, _) => [new LevelParameter(LevelItemAttributes.BonusType) { Int = board._chance.Next(6) }]),
        new("BeltPart", Type.Block, (board, at) => [.. Layered(board, at, 2), new LevelParameter(LevelItemAttributes.SIDE) { Int = board._chance.Range(-1, 8) }]),
        new("Sandbox", Type.Block, (board, at) => Layered(board, at, 2)),
        new("Sand", Type.Modifier),
        new("Cactus", Type.Block, Layered),
        new("PhysalisBush", Type.Block, Layered),
        new("Physalis", Type.Chip),
        new("Magnet", Type.Block, Colored),
        new("MagnetRainbow", Type.Block, (board, _) => [new LevelParameter(LevelItemAttributes.SIDE) { Int = board._chance.Next(8) }]),
        new("Hamper", Type.Block),
        new("Cocktails", Type.Block, (board, _) => [.. new[] { LevelItemAttributes.COLOR_1, LevelItemAttributes.COLOR_2, LevelItemAttributes.COLOR_3, LevelItemAttributes.COLOR_4 }.Select(name => new LevelParameter(name) { ItemColor = board.DrawColor() })]),
        new("IngredientHolder", Type.Modifier),
        new("Generator", Type.Modifier, (_, _) => [new LevelParameter(LevelItemAttributes.INDEX)]),
        new("SlotHider", Type.Modifier),
        new("Usko_Portal", Type.Modifier, (board, from) => [new LevelParameter(LevelItemAttributes.TARGET) { Coordinate = board.DrawSlot().position - from }]),
        new("Usko_Water", Type.Modifier),
        new("MosaicBottle", Type.Chip),
        new("Earth", Type.Chip, (board, at) => Layered(board, at, 2)),
        new("Shell", Type.Chip, (board, _) => [new LevelParameter(LevelItemAttributes.ACTIVE) { Bool = board.Happens(0.5f) }]),
        new("HiddenObject", Type.Modifier, (_, at) => [new LevelParameter(LevelItemAttributes.TYPE), new LevelParameter("Area") { Text = $"{at.x},{at.y}," }]),
        new("ChipScatteringBlocker", Type.Modifier),
        new("ChipScatteringPriorityImprover", Type.Modifier),
        new("FloorScatteringBlocker", Type.Modifier),
        new("FloorScatteringPriorityImprover", Type.Modifier),
        new("AmuletBombSpawnBlocker", Type.Modifier),
        new("FirstMoveBonusTapActivationBlocker", Type.Modifier),

        // Only the tests' boards have these.
        new("Nut", Type.Chip, Layered),
        new("Pod", Type.Chip),
        new("Toucan", Type.Chip),
        new("Frog", Type.Chip),
        new("Leaves", Type.Modifier, Layered),
        new("HiddenObjectFeather", Type.Modifier, (_, at) => [new LevelParameter(LevelItemAttributes.TYPE), new LevelParameter("Area") { Text = $"{at.x},{at.y}," }]),
        new("ChargeBonusSpawnBlocker", Type.Modifier),
        new("PrioritySpawnArea", Type.Modifier),
        new("Bead", Type.Chip, Colored),
        new("Loam", Type.Chip, (board, at) => Layered(board, at, 2)),
        new("Knot", Type.Block, (board, at) => Layered(board, at, 1)),
    ];

    /// <summary>What takes a line of slots has one of these in each, with its tail on this side.</summary>
    private static readonly (string Name, Side Tail)[] Lines =
    [
        ("ColumnRight", Side.Right), ("ColumnTop", Side.Top), ("ColumnLeft", Side.Left), ("ColumnBottom", Side.Bottom),
        ("JadeColumnRight", Side.Right), ("JadeColumnTop", Side.Top), ("JadeColumnLeft", Side.Left), ("JadeColumnBottom", Side.Bottom),
    ];

    private static readonly string[] HiddenAreas = ["Curtain", "Mosaic", "EnergyField"];

    private readonly RandomSource _chance;
    private readonly LevelDesign _design = new();

    private RandomBoard(int seed) => _chance = new RandomSource((ulong)seed);

    public static TextAsset Draw(int seed)
    {
        var board = new RandomBoard(seed);
        board.DrawOutline();
        board.DrawSources();
        foreach (var piece in Pieces)
            board.Scatter(piece);
        board.DrawLines();
        board.DrawLouvers();
        board.DrawWalls();
        board.DrawWind();
        board.DrawHiddenAreas();
        board.DrawGoal();
        // A field may be smaller than what belongs to it.
        if (board.Happens(0.2f))
            board._design.fieldSize -= Int2.One;
        return new TextAsset($"random board {seed}", System.Text.Encoding.UTF8.GetBytes(LevelFile.Write(board._design)));
    }

    private static List<LevelParameter> Colored(RandomBoard board, Int2 at) => [new LevelParameter(LevelItemAttributes.COLOR) { ItemColor = board.DrawColor() }];

    private static List<LevelParameter> Layered(RandomBoard board, Int2 at) => Layered(board, at, 3);

    private static List<LevelParameter> Layered(RandomBoard board, Int2 at, int highest) =>
        [new LevelParameter(LevelItemAttributes.LAYER) { Int = board._chance.Range(1, highest + 1) }];

    private bool Happens(float share) => _chance.NextFloat() < share;

    private SlotSettings DrawSlot() => _design.slots[_chance.Next(_design.slots.Count)];

    private ItemColor DrawColor() => (ItemColor)_chance.Next(5);

    private void DrawOutline()
    {
        _design.fieldSize = new Int2(_chance.Range(SmallestSide, LargestSide + 1), _chance.Range(SmallestSide, LargestSide + 1));
        var holes = Happens(0.6f) ? _chance.Range(0, 0.25f) : 0;
        foreach (var position in _design.Area.GetPoints())
            if (!Happens(holes))
                _design.slots.Add(new SlotSettings(position));
    }

    /// <summary>Most columns are filled from above and emptied of acorns below.</summary>
    private void DrawSources()
    {
        foreach (var column in _design.slots.GroupBy(slot => slot.position.x))
        {
            if (Happens(0.9f))
                Put(Pieces.First(piece => piece.Name == "Generator"), column.MaxBy(slot => slot.position.y)!);
            if (Happens(0.5f))
                Put(Pieces.First(piece => piece.Name == "IngredientHolder"), column.MinBy(slot => slot.position.y)!);
        }
    }

    private void Put(Piece piece, SlotSettings slot) =>
        slot.content.Add(new SlotContentData(piece.Name, piece.Type, piece.Describe?.Invoke(this, slot.position) ?? []));

    private void Scatter(Piece piece)
    {
        var share = Happens(0.3f) ? _chance.Range(0, LargestShare) : 0;
        foreach (var slot in _design.slots)
            if (Happens(share) && !slot.content.Exists(content => content.name == piece.Name || content.type == piece.Type && piece.Type == Type.Chip))
                Put(piece, slot);
    }

    private void DrawLines()
    {
        foreach (var (name, tail) in Lines)
        {
            if (!Happens(0.2f))
                continue;
            var head = DrawSlot().position;
            for (var length = _chance.Range(1, 5); length > 0; length--)
                if (_design.slots.Find(slot => slot.position == head + SideUtils.ToInt2(tail) * (length - 1)) is { } slot)
                    slot.content.Add(new SlotContentData(name, Type.Block));
        }
    }

    /// <summary>Any side, though they open only from some.</summary>
    private void DrawLouvers()
    {
        if (!Happens(0.3f))
            return;
        for (var index = _chance.Next(3); index >= 0; index--)
        {
            var side = SideUtils.Straight[_chance.Next(4)];
            foreach (var slot in DrawArea(4).GetPoints().Select(position => _design.slots.Find(slot => slot.position == position)))
                slot?.content.Add(new SlotContentData("Louvers", Type.Modifier, [new LevelParameter(LevelItemAttributes.INDEX) { Int = index }, new LevelParameter(LevelItemAttributes.SIDE) { Int = (int)side }]));
        }
    }

    private void DrawWalls()
    {
        if (!Happens(0.4f))
            return;
        var walls = new LevelExtensionInfo("Wall");
        var share = _chance.Range(0, 0.2f);
        foreach (var position in _design.Area.GetPoints())
            foreach (var side in (string[])[Wall.HorizKey, Wall.VertKey])
                if (Happens(share))
                    walls[position, createIfNeeded: true]![side].Bool = true;
        _design.extensions.Add(walls);
    }

    private void DrawWind()
    {
        if (!Happens(0.3f))
            return;
        var wind = new LevelExtensionInfo("Wind");
        for (var area = _chance.Range(1, 4); area > 0; area--)
        {
            var side = SideUtils.Straight.ElementAt(_chance.Next(4));
            foreach (var position in DrawArea(LargestSide).GetPoints())
                wind[position, createIfNeeded: true]!.parameters = [new LevelParameter(side.ToString()) { Bool = true }];
        }
        _design.extensions.Add(wind);
    }

    private void DrawHiddenAreas()
    {
        if (!Happens(0.4f))
            return;
        for (var index = _chance.Next(3); index >= 0; index--)
        {
            var area = DrawArea(3);
            _design.hiddenAreas.Add(new HiddenAreaLevelData
            {
                Name = HiddenAreas[_chance.Next(HiddenAreas.Length)],
                Index = index, Order = index, Position = area.position, Size = area.size, TargetColor = DrawColor(), TargetCount = _chance.Range(1, 12),
            });
        }
    }

    private Area DrawArea(int largestSide)
    {
        var corner = DrawSlot().position;
        var rest = _design.fieldSize - corner;
        return new Area(corner, new Int2(_chance.Range(1, Math.Min(rest.x, largestSide) + 1), _chance.Range(1, Math.Min(rest.y, largestSide) + 1)));
    }

    private void DrawGoal()
    {
        var goal = new LevelGoalInfo("ColorCollectionGoal");
        goal[LevelItemAttributes.COLLECTION_TARGETS].Text = $"{{\"targets\":[{{\"color\":{(int)DrawColor()},\"count\":{_chance.Range(3, 40)}}}]}}";
        _design.goals.Add(goal);
    }

    private sealed record Piece(string Name, Type Type, Func<RandomBoard, Int2, List<LevelParameter>>? Describe = null);
}
