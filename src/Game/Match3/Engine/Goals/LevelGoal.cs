namespace Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

/// <summary>A goal as the game's screens show it.</summary>
public class LevelGoal : ILevelGoal
{
    public LevelGoal()
    {
    }

    public LevelGoal(ILevelGoal other) => (Name, Description, Icon, Total) = (other.Name, other.Description, other.Icon, other.Total);

    public string Name { get; set; } = "";

    public string Description { get; private set; } = "";

    public Sprite? Icon { get; set; }

    public int Total { get; set; }

    public virtual ISessionLevelGoal GetSessionLevelGoal() => new SessionLevelGoal(this);
}
