using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.HollinOfUsko.Characters.Data;

namespace Orvat.DeveVudodad.Characters.Impl;

/// <summary>
/// A column of messages and pictures that grows from below. The last two are seen, so that those who talk are seen as well; the others come back
/// for players who scroll.
/// </summary>
public sealed class MessengerDialogView : FrameworkBehaviour<CharactersModule>, IDialogMessagesView
{
    private const int SeenAtOnce = 2;
    private const float SecondsToFade = 0.2f;

    /// <summary>As long as entries take to grow, and a little longer.</summary>
    private const float SecondsOfFollowing = 0.6f;

    [Inject] private IInstantiator _instantiator = null!;
    [Inject] private DialogsResourcesProvider _dialogsResourcesProvider = null!;
    [Inject] private CharactersResourcesProvider _charactersResourcesProvider = null!;

    [Authored] private ScrollView _scrollRect = null!;
    [Authored] private LayoutElement _contentContainer = null!;

    /// <summary>Places the answers and pictures. Messages take all of its width.</summary>
    [Authored] private VerticalLayoutGroup _column = null!;

    [Authored] private MessageBubble _leftMessageBubbleTemplate = null!;
    [Authored] private MessageBubble _rightMessageBubbleTemplate = null!;
    [Authored] private IInitializableView _view = null!;

    /// <summary>What the player may answer stands there.</summary>
    [Authored] private GrowingEntry _questionTemplate = null!;

    /// <summary>Of the answer that was given.</summary>
    [Authored] private SceneObject _answerTemplate = null!;

    private readonly List<CanvasGroup> _entries = [];
    private float _following;
    private float _height;
    private bool _isReadingBack;
    private SceneObject? _question;

    public void Show()
    {
        _view.Show();
        _following = SecondsOfFollowing;
    }

    public void Hide() => _view.Hide();

    public ICharTextDisplayer AddMessageNew(DialogMessage message)
    {
        var template = message.IsLeftSide ? _leftMessageBubbleTemplate : _rightMessageBubbleTemplate;
        var bubble = AddEventMessage(template.SceneObject).GetComponent<MessageBubble>()!;
        bubble.Initialize(message, FindSkin(message.CharacterId));
        return bubble.MessageText;
    }

    /// <summary>Offers an answer below the messages.</summary>
    public DialogAnswerButton AddAnswer(DialogAnswerButton template)
    {
        _question ??= AddEventMessage(_questionTemplate.SceneObject).GetComponent<GrowingEntry>()!.Body.SceneObject;
        return _instantiator.Create(template.SceneObject, _question).GetComponent<DialogAnswerButton>()!;
    }

    /// <summary>What the player has answered takes the question's place.</summary>
    public void EndQuestion(string answer)
    {
        ReturnToNewest();
        _instantiator.Create(_answerTemplate, _question).GetComponentInChildren<Text>()!.Value = answer;
        _question = null;
    }

    /// <summary>Answers false where that was in sight already.</summary>
    public bool ReturnToNewest()
    {
        var wasAway = _isReadingBack;
        _isReadingBack = false;
        _following = SecondsOfFollowing;
        return wasAway;
    }

    public SceneObject AddEventMessage(SceneObject template)
    {
        ReturnToNewest();
        var entry = _instantiator.Create(template, _contentContainer.SceneObject);
        _entries.Add(entry.RequireComponent<CanvasGroup>());
        return entry;
    }

    protected override void OnWake()
    {
        base.OnWake();
        _view.Init(ViewState.Visible);
    }

    protected override void OnLateUpdate()
    {
        var size = ((RectTransform)_scrollRect.Transform).Size;
        var height = size.Y;
        // On wide screens those who talk stand in the middle.
        _column.Alignment = size.X > height ? LayoutAlignment.LowerRight : LayoutAlignment.LowerCenter;
        if (height != _height)
            ReturnToNewest();
        // Few messages stand at the bottom, not at the top.
        _contentContainer.MinHeight = _height = height;
        if (_following > 0 && !_scrollRect.IsDragging)
        {
            _following -= GameTime.Unscaled.Delta;
            _scrollRect.VerticalNormalizedPosition = 0;
        }
        // While all have room, a hair's breadth says nothing.
        var hasMore = _scrollRect.Content!.Size.Y > height + 1;
        _isReadingBack |= _scrollRect.IsDragging || (hasMore && _scrollRect.VerticalNormalizedPosition > 0.01f);
        FadeEntries();
    }

    private void FadeEntries()
    {
        var firstSeen = _isReadingBack ? 0 : _entries.Count - SeenAtOnce;
        for (var i = 0; i < _entries.Count; i++)
            _entries[i].Alpha = i < firstSeen ? Math.Max(0, _entries[i].Alpha - GameTime.Unscaled.Delta / SecondsToFade) : 1;
    }

    /// <summary>Everybody keeps their colours, by their place in the cast.</summary>
    private BubbleCharMaterialSkin FindSkin(CharacterId id) =>
        id == CharacterId.Lacey ? _dialogsResourcesProvider.LaceySkin
            : _dialogsResourcesProvider.GetBubbleCharMaterialSkin(_charactersResourcesProvider.Characters.Except([CharacterId.Lacey]).ToList().IndexOf(id));
}
