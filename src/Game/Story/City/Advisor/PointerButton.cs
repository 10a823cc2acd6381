using Engine.UI;
using Orvat.Framework;

namespace Orvat.DeveVudodad.Advisor.Impl;

/// <summary>Takes whoever clicks the pointer to where it points.</summary>
public sealed class PointerButton : Component, IDataConsumer
{
    [Authored] private Button _button = null!;

    private QuestGiverNavigator? _navigator;

    public void SetData(IDataProvider? dataProvider) => _navigator = dataProvider?.GetData<QuestGiverNavigator>();

    protected override void OnStart() => _button.Clicked += () => _navigator.OrNone()?.LookAtGiver();
}
