using Engine.Graphs;
using Orvat.DeveVudodad.Characters.Impl;
using Orvat.DeveVudodad.City;
using Orvat.DeveVudodad.CutScenes;
using Orvat.Framework;
using Orvat.Framework.Graphs;
using Orvat.Framework.Gui;

namespace Orvat.DeveVudodad.Characters.Tasks;

/// <summary>Lets a thing or a place say something, such as a mill or a voice from inside a house.</summary>
public sealed class CharacterSpeaker : FrameworkActionTask<ICharacters>
{
    private const string Anchor = "Bubble";

    [Inject] private CharactersResourcesProvider _resources = null!;
    [Inject] private ICutscenePlayer _cutscenePlayer = null!;
    [Inject] private IGui _gui = null!;
    [Inject] private ICity _city = null!;

    /// <summary>The bubble floats over its child "Bubble", or else over itself.</summary>
    public TaskParameter<SceneObject> Target { get; init; } = new();

    public string LocalizationKey { get; init; } = "";

    /// <summary>Seconds to read it. The scene goes on meanwhile.</summary>
    public float TimeDelay { get; init; } = 2;

    /// <summary>As <see cref="CharacterBubbleSay"/> knows it.</summary>
    public string DialogueType { get; init; } = "";

    protected override void OnExecute()
    {
        if (Target.Get(Blackboard).OrNone() is { } place)
        {
            var data = new CharacterBubbleHintData(
                (place.Find(Anchor) ?? place).Transform, LocalizationKey, null, TimeDelay, Id: $"{_cutscenePlayer.CutsceneName}_bubble");
            _gui.ShowView(_resources.GetSpeechBubble(DialogueType), _city.CityLayer, dataProvider: new DataProvider(data));
        }
        EndAction();
    }
}
