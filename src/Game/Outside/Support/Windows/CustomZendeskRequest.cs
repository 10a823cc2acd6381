using Engine.Reactive;
using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Localization;
using R3;

namespace Orvat.HollinOfUsko.Zendesk.Impl;

/// <summary>Takes the player's words, and keeps them until the letter has gone, also while it is closed.</summary>
public sealed class CustomZendeskRequest : FrameworkBehaviour<ZendeskModule>
{
    [Inject] private ZendeskModule _module = null!;
    [Inject] private IHelpDesk _desk = null!;
    [Inject] private ILocalization _localization = null!;

    [Authored] private ToggleGroup _topics = null!;
    [Authored] private TextField _text = null!;

    /// <summary>Only a desk that answers by mail asks for it.</summary>
    [Authored] private TextField _email = null!;
    [Authored] private Text _goesAlong = null!;
    [Authored] private Button _send = null!;
    [Authored] private SceneObject _form = null!;
    [Authored] private SceneObject _thanks = null!;
    [Authored] private Text _thanksText = null!;
    [Authored] private Button _folder = null!;

    protected override void OnStart()
    {
        _email.SceneObject.SetActive(_desk.Host is not null);
        _goesAlong.Value = _localization.GetText("help_goes_along");
        foreach (var topic in _topics.SceneObject.GetComponentsInChildren<Toggle>())
        {
            topic.IsOn |= topic.SceneObject.Name == _module.DraftTopic;
            topic.Changed += isOn => _module.DraftTopic = isOn ? topic.SceneObject.Name : _module.DraftTopic;
        }
        _text.Value = _module.Draft;
        _text.Changed += text =>
        {
            _module.Draft = text;
            ShowWhetherReady();
        };
        _email.Changed += _ => ShowWhetherReady();
        // The letter may have gone from a window that was closed since.
        _module.Changed.Where(_ => !_module.IsSending).Subscribe(_ =>
        {
            _text.SetWithoutNotice(_module.Draft);
            ShowWhetherReady();
        }).AddTo(this);
        _send.Clicked += () => Send().Forget();
        _folder.Clicked += () => Device.OpenFolder(Letterbox.Folder);
        ShowWhetherReady();
    }

    private void ShowWhetherReady() =>
        _send.Interactable = !_module.IsSending && !string.IsNullOrWhiteSpace(_text.Value) && (_desk.Host is null || _email.Value.Trim().IndexOf('@') > 0);

    private async Task Send()
    {
        var topic = _topics.Current?.SceneObject.GetComponentInChildren<Text>()?.Value ?? "";
        var sending = _module.SendRequestAsync(topic, _text.Value.Trim(), _email.Value.Trim());
        ShowWhetherReady();
        var sent = await sending;
        if (IsDestroyed)
            return;
        if (sent.Failure)
        {
            Log.Warning($"#Zendesk# The letter has not gone: {sent.Message}");
            _goesAlong.Value = _localization.GetText("help_not_sent");
            ShowWhetherReady();
            return;
        }
        _form.SetActive(false);
        _thanks.SetActive(true);
        _thanksText.Value = _desk.Host is null ? _localization.GetText("help_sent_here") : _localization.Format("help_sent", _desk.Host);
        _folder.SceneObject.SetActive(_desk.Host is null);
    }
}
