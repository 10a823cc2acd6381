namespace Engine.UI;

/// <summary>What a canvas hands down its tree while it looks for what lies under a finger.</summary>
internal struct CanvasTouch(Vector3 point)
{
    public Vector3 Point { get; } = point;

    /// <summary>Whether graphics here stop the finger; a group below may decide otherwise.</summary>
    public bool IsTaken { get; private set; } = true;

    /// <summary>Whether nothing here or below can be touched at the point.</summary>
    public bool IsShut { get; private set; }

    public void Enter(SceneObject at)
    {
        var components = at.Components;
        for (var i = 0; i < components.Count && !IsShut; i++)
        {
            if (components[i] is IRaycastFilter { IsRunning: true } filter)
                IsShut = !filter.AcceptsTouch(Point);
            else if (components[i] is CanvasGroup { IsRunning: true } group)
                IsTaken = group.BlocksRaycasts && (IsTaken || group.IgnoresParentGroups);
        }
    }
}
