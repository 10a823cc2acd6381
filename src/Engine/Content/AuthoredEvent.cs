namespace Engine;

/// <summary>
/// What content wants to happen on an occasion, such as <c>_closed="#Door.Open"</c>. Several calls are separated by commas,
/// an argument stands in parentheses: <c>"#Door.Open, #Lamp.SetPower(0.5)"</c>.
/// </summary>
public sealed class AuthoredEvent
{
    public List<AuthoredCall> Calls { get; init; } = [];

    public void Invoke()
    {
        foreach (var call in Calls)
            call.Invoke();
    }
}
