using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Gui;

namespace Orvat.DeveVudodad.UserAvatars.Impl;

/// <summary>A short word at home on a face that the player has earned. A tap leads to where it can be worn.</summary>
public sealed class NewAvatarNotice : FrameworkBehaviour<IUserProfile>, IDataConsumer
{
    private const string WINDOW_FROM = "new_avatar";

    [Inject] private UserProfileModule _profile = null!;
    [Inject] private AvatarHintText _hintText = null!;

    [Authored] private SceneObject _container = null!;
    [Authored] private Text _merit = null!;
    [Authored] private Button _button = null!;

    private AvatarData? _avatar;

    public void SetData(IDataProvider? dataProvider) => _avatar = dataProvider?.GetData<AvatarData>();

    protected override void OnStart()
    {
        _button.Clicked += ShowProfile;
        if (_avatar is null)
            return;
        _profile.InstantiateAvatar(_avatar.AvatarId, _container.Transform);
        _merit.Value = _hintText.Get(_avatar.Condition);
    }

    private void ShowProfile()
    {
        SceneObject.RequireComponent<IInitializableView>().Hide();
        _profile.ShowUserProfileWindow(WINDOW_FROM).Forget();
    }
}
