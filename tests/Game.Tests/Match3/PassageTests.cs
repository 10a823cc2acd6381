/*
 * Draws small fields as text, plays each to its end and checks that the next turn comes and
 * nothing is left over. Draw turns the rows into a LevelDesign, which is written out as level text
 * and loaded from those bytes, so the field takes the route of a level file. Inside Draw, the
 * local Add puts the content of each sign into the slot, the two extensions or the hidden areas.
 */
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using LevelExtensionInfo = Orvat.DeveVudodad.Match3.Impl.Core.BaseLevelExtension.LevelExtensionInfo;

namespace Game.Tests.Match3;

/// <summary>Whatever fills the way out of a passage, the player's next turn comes.</summary>
public sealed class PassageTests : LevelTest
{
    /// <summary>
    /// G generator, H hider, _ wall below the cell, i acorn on its holder, c curtain, o bomb, &lt; > wind, - hole. Chips that fall into 1 go on from a,
    /// those that fall into 2 from b.
    /// </summary>
    [Theory]
    [InlineData("an exit that its column fills too", "G G G", ". . a", "1 . .")]
    [InlineData("a hedge over a cell that others reach from aside", "G G G G G", ". . H . .", ". . ._ . .", ". . . . .", ". . . . .")]
    [InlineData("an exit that is an entry", "G G G G - b", ". . . . - .", ". . . . a2 .", ". . . . - .", "1 . . . - .")]
    [InlineData("chips that go round", "G G a -", ". . . .", ". . . .", ". . . .", ". . . 1")]
    [InlineData("an acorn under a curtain", "G G G G", ". . . .", ". . . .", ". . . .", ". ic . .")]
    [InlineData("winds against each other", "G G G G", ". . . .", ". . . .", "._ ._ . .", ">o < . .")]
    public void TheNextTurnComes(string what, params string[] rows)
    {
        // The description of the case doubles as the name of the asset.
        Load(new TextAsset(what, System.Text.Encoding.UTF8.GetBytes(LevelFile.Write(Draw(rows)))));
        WaitForMove();
        PlayToEnd();
        AssertNothingIsLeft();
    }

    private static LevelDesign Draw(string[] rows)
    {
        var level = new LevelDesign();
        var (walls, wind) = (new LevelExtensionInfo("Wall"), new LevelExtensionInfo("Wind"));
        // The first row is the top one, so y counts down: in a drawing of three rows the first has
        // y = 2. A hole is dropped here and gets no slot at all. The list is complete before any
        // sign is handled, because a passage may lead to a cell that comes later.
        var signs = (from row in rows.Index() from cell in row.Item.Split(' ').Index()
            select (At: new Int2(cell.Index, rows.Length - 1 - row.Index), Signs: cell.Item)).Where(cell => cell.Signs != "-").ToList();
        foreach (var (at, cell) in signs)
        {
            var slot = new SlotSettings(at);
            level.slots.Add(slot);
            // A cell may hold several signs, handled from left to right: "a2" is the exit of one
            // passage and the entry of another. Signs without a case below, such as the dot and
            // the letters a and b, add nothing to the slot.
            foreach (var sign in cell)
                Add(slot, sign);
        }
        level.DetermineFieldSize();
        level.extensions = [walls, wind];
        var goal = new LevelGoalInfo("ColorCollectionGoal");
        goal[LevelItemAttributes.COLLECTION_TARGETS].Text = """{"targets":[{"color":0,"count":60}]}""";
        level.goals.Add(goal);
        return level;

        void Add(SlotSettings slot, char sign)
        {
            switch (sign)
            {
                case 'G':
                    AddContent(slot, "Generator", new LevelParameter(LevelItemAttributes.INDEX));
                    break;
                case 'H':
                    AddContent(slot, "SlotHider");
                    break;
                case '_':
                    walls[slot.position, createIfNeeded: true]![Wall.HorizKey].Bool = true;
                    break;
                // Both directions go into the same extension under the cell's position and differ
                // only in the key that is set.
                case '<' or '>':
                    wind[slot.position, createIfNeeded: true]![sign == '<' ? "Left" : "Right"].Bool = true;
                    break;
                case 'i':
                    AddContent(slot, "IngredientHolder");
                    slot.content.Add(new SlotContentData("Acorn", SlotContentData.Type.Chip));
                    break;
                case 'o':
                    slot.content.Add(new SlotContentData("Bomb", SlotContentData.Type.Chip));
                    break;
                case 'c':
                    level.hiddenAreas.Add(new HiddenAreaLevelData { Position = slot.position, Size = Int2.One, TargetCount = 200 });
                    break;
                case '1' or '2':
                    // '1' looks for 'a' and '2' for 'b', so a digit needs its letter in the same
                    // drawing. The target is stored relative to the entry: in the first case 1
                    // lies at (0,0) and a at (2,1), which gives (2,1).
                    var exit = signs.Find(cell => cell.Signs.Contains((char)(sign - '1' + 'a'))).At;
                    AddContent(slot, "Usko_Portal", new LevelParameter(LevelItemAttributes.TARGET) { Coordinate = exit - slot.position });
                    break;
            }
        }

        // Without parameters the list is empty, as for the hider. Chips do not come through here,
        // since they need the other content type.
        static void AddContent(SlotSettings slot, string name, params List<LevelParameter> parameters) =>
            slot.content.Add(new SlotContentData(name, SlotContentData.Type.Modifier, parameters));
    }
}
