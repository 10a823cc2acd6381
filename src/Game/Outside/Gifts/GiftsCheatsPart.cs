using Orvat.DeveVudodad.StoryPoints;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework.Cheats;
using Orvat.HollinOfUsko.Gifts;

namespace Orvat.DeveVudodad.Gifts.Impl;

/// <summary>Spares testers the days until a parcel comes.</summary>
public sealed class GiftsCheatsPart(IStoryPointEvents storyPointEvents) : BaseCheatsPartGeneric<IGiftsModule>
{
    [Cheat("Add gift", "System/SystemMessages")]
    public void AddGift()
    {
        var gift = new Gift { Id = $"{Guid.NewGuid()}" };
        gift.Items.Add(new Item { Id = (int)TokenId.Crystal, Quantity = 10 });
        gift.Items.Add(new Item { Id = (int)TokenId.Shuffler, Quantity = 10 });
        storyPointEvents.AddStoryPointEvent(new SendGiftsStoryPointEvent(gift), true);
        // Or it waits for the next visit if this one had its windows.
        storyPointEvents.BeginVisit();
        storyPointEvents.RunStoryPointEventsForcefully(false);
    }
}
