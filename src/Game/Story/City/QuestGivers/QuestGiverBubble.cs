/*
 * Ties a bubble to its giver: SetData takes the giver and the anchor from the data provider, and a
 * tap plays a sound and goes on to the giver.
 */
using Engine.UI;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework;
using Orvat.Framework.Sound.Impl;

namespace Orvat.DeveVudodad.City.Impl;

/// <summary>The bubble over a giver; a tap on it is one on the giver.</summary>
public sealed class QuestGiverBubble : FrameworkBehaviour<ISound>, IDataConsumer, IPointerClick
{
    [Inject] private ISound _sound = null!;

    [Authored] private SoundData? _buttonClickSound = null;

    private IPointerClick? _giver;

    public void SetData(IDataProvider? dataProvider)
    {
        // A giver that takes no clicks leaves null here, and a tap then only makes the sound.
        _giver = dataProvider?.GetData<IQuestGiver>() as IPointerClick;
        if (dataProvider?.GetData<Transform>() is { } anchor)
            GetComponent<IDynamicObjectGui>()?.Initialize(anchor);
    }

    public void OnPointerClick(PointerEvent what)
    {
        _sound.PlaySound(_buttonClickSound);
        _giver?.OnPointerClick(what);
    }
}
