using Engine.Animation;
using Orvat.Framework;
using Orvat.HollinOfUsko.Characters.Data;

namespace Orvat.DeveVudodad.Characters.Impl;

/// <summary>Gives a person things to carry. Each is held by a bone of the figure.</summary>
public sealed class CharacterPropsComponent : FrameworkBehaviour<ICharacters>
{
    private readonly Dictionary<PropsId, SceneObject> _carried = [];

    [Inject] private IInstantiator _instantiator = null!;
    [Inject] private CharactersResourcesProvider _resources = null!;

    [Authored] private SceneObject _figure = null!;
    [Authored] private IdMap<BodyPartId, string> _bodyParts = new();

    /// <summary>None of this thing.</summary>
    public SceneObject? GetProps(PropsId id) => _carried.GetValueOrDefault(id);

    /// <summary>A thing that they carry already stays as it is.</summary>
    public void AttachPropsToBodyParts(Props props)
    {
        if (_carried.ContainsKey(props.PropsKey))
            return;
        if (!_bodyParts.TryGetValue(props.BodyKey, out var bone) || _resources.GetPropsById(props.PropsKey) is not { } template)
        {
            Log.Error($"{SceneObject.Name} can't carry {props.PropsKey} on {props.BodyKey}");
            return;
        }
        var socket = new SceneObject(bone, _figure);
        socket.AddComponent(typeof(BoneSocket), added => ((BoneSocket)added).Bone = bone);
        var created = _instantiator.Create(template, socket);
        created.Transform.LocalPosition = props.LocalPosition;
        created.Transform.LocalRotation = new Vector3(0, 0, props.LocalRotation);
        _carried[props.PropsKey] = socket;
    }

    public void DetachPropsFromBodyPartsAndDestroy(PropsId id)
    {
        if (_carried.Remove(id, out var socket))
            socket.Destroy();
    }

    public void DestroyAllProps()
    {
        foreach (var socket in _carried.Values)
            socket.Destroy();
        _carried.Clear();
    }
}
