using Orvat.DeveVudodad.GameProgress;
using Orvat.Framework;
using Orvat.Framework.Gui.Impl;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Changes the music of all levels that follow in the story.</summary>
public sealed class SetMatch3MusicTrigger : IEventProgressTriggerWithDataProvider
{
    [Authored] private M3MusicData _musicData = new();

    private DataProvider? _dataProvider;

    public EventProgressTriggerType TriggerType => EventProgressTriggerType.SetM3Music;

    public DataProvider DataProvider => _dataProvider ??= new DataProvider(_musicData);
}
