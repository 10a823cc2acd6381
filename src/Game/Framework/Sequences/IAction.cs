namespace Orvat.Framework;

/// <summary>An authored step that reports its end through one callback.</summary>
public interface IAction
{
    /// <summary>Sets the callback, in place of an earlier one, and returns the action itself.</summary>
    IAction OnComplete(Action completeHandler);

    void Execute();
}
