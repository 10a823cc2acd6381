using Engine.Graphs;
using Orvat.DeveVudodad.Characters.Impl;
using Orvat.Framework.Graphs;
using Orvat.HollinOfUsko.Characters.Data;

namespace Orvat.DeveVudodad.Characters.Tasks;

/// <summary>Acts on the people of the open scene, who put themselves on the blackboard.</summary>
public abstract class BaseCharactersDataLoaderActionTask : FrameworkActionTask<ICharacters>
{
    protected ICharactersDataLoader CharactersDataLoader =>
        Blackboard.FindFirst<ICharactersDataLoader>() ?? throw new InvalidOperationException($"{GetType().Name} needs a scene with people");
}

/// <summary>Leads somebody in a cut scene. Until that is over they do nothing of their own.</summary>
public abstract class BaseCharacterActionTask : BaseCharactersDataLoaderActionTask
{
    private const float Near = 0.05f;

    [Inject]
    protected CharactersControlByQuestConfig Places { get; private set; } = null!;

    public CharacterId CharacterId { get; init; }

    /// <summary>The next tasks begin when it is done; otherwise at once.</summary>
    public bool WaitActionIsFinish { get; init; } = true;

    protected virtual CharacterId Who => CharacterId;

    /// <summary>None where they are not there: the scene goes on without them.</summary>
    protected ICharacter? Character { get; private set; }

    protected sealed override void OnExecute()
    {
        Character = CharactersDataLoader.GetCharacterById(Who);
        if (Character is null)
        {
            EndAction();
            return;
        }
        Character.IsFree = false;
        Act(Character);
        if (!WaitActionIsFinish)
            EndAction();
    }

    protected sealed override void OnUpdate()
    {
        // Who is away gets nowhere, and nobody shall wait for them.
        if (IsDone || !Character!.SceneObject.IsActive)
            EndAction();
    }

    protected virtual bool IsDone => true;

    protected abstract void Act(ICharacter character);

    /// <summary>Before somebody comes, goes or changes their place at once.</summary>
    protected static void FadeOver(ICharacter character) => character.SceneObject.GetComponent<CharacterRendererComponent>()?.FadeOver();

    /// <summary>Who stands there already need not be seen to come.</summary>
    protected static bool IsNear(ICharacter character, Vector3 target)
    {
        var way = character.SceneObject.Transform.Position - target;
        return new Vector2(way.X, way.Y).Length() <= Near;
    }

    protected Vector3 GetWaypointByPointName(string pointName) =>
        Places.GetWaypointPositionByName(pointName) ?? throw new InvalidOperationException($"Nobody can go to '{pointName}'");
}
