using Engine.UI;
using Orvat.Framework;
using Orvat.HollinOfUsko.Perks;

namespace Orvat.HollinOfUsko.Settlement.Impl;

/// <summary>One reward: its picture and how many.</summary>
public sealed class PerkRewardViewItem : Component, IDataConsumer, IDataConsumer<RewardViewData>
{
    [Authored] private Image? _icon = null;
    [Authored] private Text _count = null!;

    public void SetData(IDataProvider? dataProvider)
    {
        if (dataProvider?.GetData<RewardViewData>() is { } data)
            SetData(data);
    }

    public void SetData(RewardViewData data)
    {
        if (_icon is not null && data.Icon is { } icon)
            _icon.Sprite = icon;
        _count.Value = data.GetStringValue;
    }
}

/// <summary>The views of some rewards in one container. New rewards take the place of the old ones.</summary>
public sealed class RewardViews(SceneObject defaultTemplate)
{
    private readonly List<SceneObject> _views = [];

    public int Count => _views.Count;

    public void Clear()
    {
        foreach (var view in _views)
            view.OrNone()?.Destroy();
        _views.Clear();
    }

    public void Add(RewardViewData data, SceneObject container)
    {
        var view = (data.Template ?? defaultTemplate).Create(container);
        view.GetComponent<IDataConsumer<RewardViewData>>()?.SetData(data);
        _views.Add(view);
    }
}
