namespace Orvat.Framework.Core;

/// <summary>A step that tells when it starts and when it is complete.</summary>
public interface IActionTask
{
    event Action<ActionTask>? OnElementComplete;

    event Action<ActionTask>? OnElementStart;

    void Execute();
}
