using Engine.UI;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.Zendesk.Impl;

/// <summary>Shows one page, and leads to its neighbours.</summary>
public sealed class CustomZendeskArticle : FrameworkBehaviour<ZendeskModule>, IDataConsumer
{
    [Inject] private ZendeskModule _module = null!;

    [Authored] private Text _title = null!;
    [Authored] private Text _text = null!;
    [Authored] private SceneObject _pictures = null!;
    [Authored] private Text _answer = null!;
    [Authored] private SceneObject _answerCard = null!;
    [Authored] private CustomZendeskReply _reply = null!;
    [Authored] private RectTransform _column = null!;

    /// <summary>What is seen of the page. Where there are no neighbours it has the room of the buttons to them as well.</summary>
    [Authored] private RectTransform _seen = null!;
    [Authored] private Button _next = null!;
    [Authored] private Button _back = null!;

    private OpenHelpPage? _page;

    public void SetData(IDataProvider? dataProvider) => _page = dataProvider?.GetData<OpenHelpPage>();

    protected override void OnStart()
    {
        _next.Clicked += () => Turn(1);
        _back.Clicked += () => Turn(-1);
        _reply.Sent += OnReplySent;
        if (_page?.Pages.Count == 1)
            _seen.OffsetMin = _seen.OffsetMin with { Y = 0 };
        Turn(0);
    }

    private void Turn(int by)
    {
        if (_page is null)
            return;
        _page = _page with { Place = _page.Place + by };
        var page = _page.Pages[_page.Place];
        (_title.Value, _text.Value, _answer.Value) = (page.Title, page.Text, page.Answer);
        ShowPictures(page.Pictures);
        _answerCard.SetActive(page.Answer.Length > 0);
        _reply.Show(page);
        _column.AnchoredPosition = _column.AnchoredPosition with { Y = 0 };
        _back.SceneObject.SetActive(_page.Place > 0);
        _next.SceneObject.SetActive(_page.Place < _page.Pages.Count - 1);
        if (page.IsNew)
            _module.MarkRead(page.LetterId);
    }

    /// <summary>What was added stands in the letter at once.</summary>
    private void OnReplySent(string letterId)
    {
        if (_page is null)
            return;
        var letters = _module.GetLetters();
        _page = _page with { Pages = [.. _page.Pages.Select(page => letters.FirstOrDefault(letter => letter.LetterId == page.LetterId, page))] };
        if (_page.Pages[_page.Place] is var page && page.LetterId == letterId)
            _text.Value = page.Text;
    }

    private void ShowPictures(IReadOnlyList<Sprite> pictures)
    {
        _pictures.SetActive(pictures.Count > 0);
        foreach (var (place, image) in _pictures.GetComponentsInChildren<Image>().Index())
        {
            image.SceneObject.SetActive(place < pictures.Count);
            image.Sprite = pictures.ElementAtOrDefault(place);
        }
    }
}
