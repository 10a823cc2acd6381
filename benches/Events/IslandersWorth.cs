using Engine;
using Newtonsoft.Json;
using Orvat.DeveVudodad.SideCharacterQuests.Impl;
using Orvat.HollinOfUsko.Characters.Data;

namespace Bench;

/// <summary>One present a day. What their stories end with counts as a chapter's reward does.</summary>
internal sealed class IslandersWorth : IEventWorth
{
    public string Name => "islanders' presents";

    public double GetWeek()
    {
        var presents = JsonConvert.DeserializeObject<CharactersGiftsConfig>(Assets.Load<TextAsset>("side-stories/presents")!.Text)!;
        return 7 * Enum.GetValues<CharacterId>().Select(id => presents.GetGiftsForCharacter((int)id)).OfType<CharacterGiftsData>()
            .Average(islander => islander.Gifts.Average(present => EventWorths.Of(present.Gift)));
    }
}
