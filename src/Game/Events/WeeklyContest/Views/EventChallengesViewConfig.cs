namespace Orvat.HollinOfUsko.WeaklyContest;

/// <summary>How the tasks look, by their names.</summary>
public sealed class EventChallengesViewConfig : DataAsset
{
    [Authored] private List<EventChallengeViewData> _viewData = [];

    public EventChallengeViewData? GetViewData(string name)
    {
        var data = _viewData.Find(data => data.Name == name);
        if (data is null)
            Log.Exception(new KeyNotFoundException($"#EventChallengesViewConfig# Cannot find view data by name {name}!"));
        return data;
    }
}

public sealed class EventChallengeViewData
{
    [Authored] private string _name = "";
    [Authored] private Sprite? _sprite = null;
    [Authored] private string _headerTextKey = "";

    public string Name => _name;

    public Sprite? Sprite => _sprite;

    public string HeaderTextKey => _headerTextKey;
}
