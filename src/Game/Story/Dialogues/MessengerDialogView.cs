using Engine.Animation;
using Engine.UI;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.Framework.Gui;

namespace Orvat.DeveVudodad.Characters.Impl;

/// <summary>A column of messages and pictures that grows from below; the newest stays in sight.</summary>
public sealed class MessengerDialogView : FrameworkBehaviour<CharactersModule>, IDialogMessagesView
{
    /// <summary>As long as entries take to grow, and a little longer.</summary>
    private const float SecondsOfFollowing = 0.6f;

    [Inject] private IInstantiator _instantiator = null!;
    [Inject] private IAssets _assets = null!;
    [Inject] private ISound _soundModule = null!;
    [Inject] private DialogsResourcesProvider _dialogsResourcesProvider = null!;

    [Authored] private ScrollView _scrollRect = null!;
    [Authored] private LayoutElement _contentContainer = null!;
    [Authored] private MessageBubble _leftMessageBubbleTemplate = null!;
    [Authored] private MessageBubble _rightMessageBubbleTemplate = null!;
    [Authored] private IInitializableView _view = null!;
    [Authored] private FadeController _fadeController = null!;

    /// <summary>Where pictures are held up.</summary>
    [Authored] private SceneObject _eventContainer = null!;

    private readonly List<int> _characterListId = [];
    private float _following;

    public void Show() => _view.Show();

    public void Hide() => _view.Hide();

    public ICharTextDisplayer AddMessageNew(DialogMessage message)
    {
        var template = message.IsLeftSide ? _leftMessageBubbleTemplate : _rightMessageBubbleTemplate;
        var bubble = Add(template.SceneObject).GetComponent<MessageBubble>()!;
        bubble.Initialize(message, FindSkin((int)message.CharacterId));
        return bubble.MessageText;
    }

    /// <summary>Puts something below the messages.</summary>
    public SceneObject Add(SceneObject template)
    {
        _following = SecondsOfFollowing;
        return _instantiator.Create(template, _contentContainer.SceneObject);
    }

    /// <summary>A picture comes to the player, who sends it among the messages.</summary>
    public async Task Play(EventDialogAction action, DialogInputGate inputGate, CancellationToken cancellation)
    {
        if (action.Parameter != EventState.Show)
            return;
        var template = _dialogsResourcesProvider.GetDialogEventObjectById(action.Emotion)
            ?? throw new InvalidOperationException($"There is no picture for {action.Emotion}");
        var picture = Add(_assets.GetAsset(template)!).GetComponent<DialogBlueprintView>()!;
        Hide();
        _fadeController.SetFadeAlpha(FadeType.Blueprint);
        if (_dialogsResourcesProvider.PictureSound is { } sound)
            _soundModule.PlaySound(sound);
        await picture.ShowBlueprintAsync(_eventContainer, inputGate, cancellation);
        _fadeController.SetFadeAlpha(FadeType.Standard);
        Show();
        _following = SecondsOfFollowing;
        picture.SetToDialog();
    }

    protected override void OnWake()
    {
        base.OnWake();
        _view.Init(ViewState.Visible);
    }

    protected override void OnLateUpdate()
    {
        // Few messages stand at the bottom, not at the top.
        _contentContainer.MinHeight = ((RectTransform)_scrollRect.Transform).Size.Y;
        if (_following <= 0)
            return;
        _following -= GameTime.Unscaled.Delta;
        _scrollRect.VerticalNormalizedPosition = 0;
    }

    /// <summary>Everybody keeps their colour, in the order in which they first spoke.</summary>
    private BubbleCharMaterialSkin FindSkin(int characterId)
    {
        const int Hero = 1;
        if (characterId == Hero)
            return _dialogsResourcesProvider.LaceySkin;
        if (!_characterListId.Contains(characterId))
            _characterListId.Add(characterId);
        return _dialogsResourcesProvider.GetBubbleCharMaterialSkin(_characterListId.IndexOf(characterId));
    }
}
