using System.Runtime.CompilerServices;
using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;

namespace Orvat.DeveVudodad.UserAvatars.Impl;

/// <summary>
/// A short word at home on a face that the player has earned. A tap leads to where it can be worn, and any window takes its place. What floats over the
/// city makes way for it, as for a button.
/// </summary>
public sealed class NewAvatarNotice : FrameworkBehaviour<IUserProfile>, IDataConsumer, IHudObject
{
    [Inject] private UserProfileModule _profile = null!;
    [Inject] private AvatarHintText _hintText = null!;
    [Inject] private IViewStack _viewStack = null!;
    [Inject] private HudManager _hudManager = null!;

    [Authored] private SceneObject _container = null!;
    [Authored] private Text _merit = null!;
    [Authored] private Button _button = null!;

    private AvatarData? _avatar;

    public SceneObject Instance => SceneObject;

    private int HudId => RuntimeHelpers.GetHashCode(this);

    private IInitializableView View => SceneObject.RequireComponent<IInitializableView>();

    public void SetData(IDataProvider? dataProvider) => _avatar = dataProvider?.GetData<AvatarData>();

    protected override void OnEnable() => _hudManager.RegisterHudObject(HudId, this);

    protected override void OnDisable() => _hudManager.UnregisterHudObject(HudId);

    protected override void OnStart()
    {
        _button.Clicked += ShowProfile;
        if (_avatar is null)
            return;
        _profile.InstantiateAvatar(_avatar.AvatarId, _container.Transform);
        _merit.Value = _hintText.Get(_avatar.Condition);
    }

    protected override void OnUpdate()
    {
        if (_viewStack.CurrentViewWrapper is not null && View.State.CurrentValue == ViewState.Visible)
            View.Hide();
    }

    private void ShowProfile()
    {
        View.Hide();
        _profile.ShowUserProfileWindow("map").Forget();
    }
}
