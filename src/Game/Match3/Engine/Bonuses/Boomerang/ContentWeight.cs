namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>The worth of a content.</summary>
public struct ContentWeight()
{
    [Authored] private string _contentName = "";
    [Authored] private int _weight = 0;

    /// <summary>When a goal wants it.</summary>
    [Authored] private int _ifInTargetWeight = 0;

    [Authored] private bool _isLoweredPriorityTarget = false;

    public string ContentName => _contentName;

    public int Weight => _weight;

    public int IfInTargetWeight => _ifInTargetWeight;

    public bool IsLoweredPriorityTarget => _isLoweredPriorityTarget;

    public readonly int Select(bool isTarget) => isTarget ? _ifInTargetWeight : _weight;
}
