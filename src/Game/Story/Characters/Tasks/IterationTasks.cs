using System.Collections;
using Engine.Graphs;

namespace Orvat.DeveVudodad.Characters.Tasks;

/// <summary>
/// Does its task once for each thing or person in a list, also for those who join it meanwhile, and ends as it did for the last one. Fails where there is nobody.
/// </summary>
public sealed class CharacterIterate : CompositeActionTask
{
    private IList _list = Array.Empty<object>();
    private int _currentIndex;

    /// <summary>After whom nobody else has a turn.</summary>
    public enum TerminationConditions
    {
        None = 0,
        FirstSuccess = 1,
        FirstFailure = 2,
    }

    /// <summary>The variable that has the list.</summary>
    public string TargetList { get; init; } = "";

    /// <summary>The variable that the task finds each one in.</summary>
    public string Current { get; init; } = "";

    /// <summary>The variable that gets their number, from 0 on.</summary>
    public string StoreIndex { get; init; } = "";

    /// <summary>So many from the beginning of the list; -1 for all.</summary>
    public int MaxIteration { get; init; } = -1;

    public TerminationConditions TerminationCondition { get; init; }

    /// <summary>Otherwise the next round begins where the last one has ended.</summary>
    public bool ResetIndex { get; init; } = true;

    protected override void OnExecute()
    {
        _list = Blackboard.TryGet<IList>(TargetList, out var list) ? list : Array.Empty<object>();
        if (TakeTurn(ResetIndex ? 0 : _currentIndex))
            GoOn(Begin(Tasks[0]));
        else
            EndAction(false);
    }

    protected override void OnUpdate() => GoOn(Continue(Tasks[0]));

    private void GoOn(bool? result)
    {
        for (; result is { } isSuccess; result = Begin(Tasks[0]))
            if (TerminationCondition == (isSuccess ? TerminationConditions.FirstSuccess : TerminationConditions.FirstFailure) || !TakeTurn(_currentIndex + 1))
            {
                EndAction(isSuccess);
                return;
            }
    }

    private bool TakeTurn(int index)
    {
        // Who has gone meanwhile is left out.
        while (index < _list.Count && !_list[index].Exists())
            index++;
        if (index >= _list.Count || (MaxIteration > 0 && index >= MaxIteration))
            return false;
        _currentIndex = index;
        Blackboard.Set(Current, _list[index]);
        if (StoreIndex.Length > 0)
            Blackboard.Set(StoreIndex, index);
        return true;
    }
}

/// <summary>Does its task for whoever is the first in a list, until nobody is left there. So the task has to let them go.</summary>
public sealed class CustomIterator : CompositeActionTask
{
    /// <summary>The variable that has the list.</summary>
    public string TargetList { get; init; } = "";

    /// <summary>The variable that the task finds the first one in.</summary>
    public string Current { get; init; } = "";

    protected override void OnExecute() => OnUpdate();

    protected override void OnUpdate()
    {
        if (Tasks[0] is ActionTask { IsRunning: true })
        {
            Continue(Tasks[0]);
        }
        else if (Blackboard.TryGet<IList>(TargetList, out var list) && list.Count > 0)
        {
            Blackboard.Set(Current, list[0]);
            Begin(Tasks[0]);
        }
        else
        {
            EndAction(false);
        }
    }
}
