using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Localization;

namespace Orvat.HollinOfUsko.Zendesk.Impl;

/// <summary>Lets the player write back below an answer. What was begun is kept until it has gone.</summary>
public sealed class CustomZendeskReply : FrameworkBehaviour<ZendeskModule>
{
    [Inject] private ZendeskModule _module = null!;
    [Inject] private ILocalization _localization = null!;

    [Authored] private TextField _text = null!;
    [Authored] private Button _send = null!;
    [Authored] private Text _notice = null!;

    private string _letterId = "";
    private bool _isSending;

    /// <summary>Told with the letter's id.</summary>
    public event Action<string>? Sent;

    /// <summary>Only an answered letter has room for more.</summary>
    public void Show(HelpPage page)
    {
        _letterId = page.LetterId;
        SceneObject.SetActive(page is { LetterId.Length: > 0, Answer.Length: > 0 });
        _text.SetWithoutNotice(_module.Replies.GetValueOrDefault(_letterId, ""));
        _notice.SceneObject.SetActive(false);
        ShowWhetherReady();
    }

    protected override void OnWake()
    {
        base.OnWake();
        _text.Changed += text =>
        {
            _module.Replies[_letterId] = text;
            ShowWhetherReady();
        };
        _send.Clicked += () => Send(_letterId).Forget();
    }

    private void ShowWhetherReady() => _send.Interactable = !_isSending && !string.IsNullOrWhiteSpace(_text.Value);

    private async Task Send(string letterId)
    {
        _isSending = true;
        ShowWhetherReady();
        var added = await _module.AddComment(letterId, _text.Value.Trim());
        _isSending = false;
        if (IsDestroyed)
            return;
        if (added.Success)
            Sent?.Invoke(letterId);
        else
            Log.Warning($"#Zendesk# The letter can't be added to: {added.Message}");
        if (_letterId != letterId)
            return;
        if (added.Success)
            _text.SetWithoutNotice("");
        _notice.Value = _localization.GetText(added.Success ? "help_added" : "help_not_sent");
        _notice.SceneObject.SetActive(true);
        ShowWhetherReady();
    }
}
