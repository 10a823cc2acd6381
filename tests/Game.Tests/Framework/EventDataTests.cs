using Engine.Injection;
using Newtonsoft.Json;
using Orvat.Framework.Analytics;

namespace Game.Tests.Framework;

public sealed class EventDataTests
{
    private static readonly BerryPicked Berry = new(
        new string('x', 120), "red", 12, true, 3f, 1.50m, ["a", "b"], new DateTime(2026, 6, 2, 8, 5, 0, DateTimeKind.Utc), null, 7);

    [Theory]
    [InlineData("red", 0, """{"colour":"red","note":"","match_4":12,"is_first":true,"weight":3.0,"price":1.50,"finders":["a","b"],"picked_at":"2026-06-02T08:05:00Z"}""")]
    [InlineData("pink", 2, """{"colour":0,"note":"","match_4":12,"is_first":true,"weight":3.0,"price":1.50,"finders":["a","b"],"picked_at":"2026-06-02T08:05:00Z","basket":2}""")]
    public void OurCollectorGetsWordsFirstAndNothingThatIsOmitted(string colour, int basket, string json)
    {
        var told = Berry with { Colour = colour, Basket = basket, Note = "" };

        Assert.Equal(json, told.ToJson().ToString(Formatting.None, AnalyticsUtils.DateConverter));
    }

    [Fact]
    public void OthersGetTextsAndLackAWordThatNobodyKnows()
    {
        var told = Berry with { Colour = "pink", Note = null };

        Assert.Equal(
            "note=, match_4=12, is_first=1, weight=3, price=1.50, finders=a:b, picked_at=2026-06-02T08:05:00Z, basket=",
            string.Join(", ", told.ToTexts().Select(pair => $"{pair.Key}={pair.Value}")));
        Assert.Equal("[colour, pink]", Assert.Single(told.GetUnknownWords()).ToString());
    }

    [Fact]
    public void PeopleReadALineForEachMember() => Assert.StartsWith(
        "class BerryPicked {\n  Note: sweet\n  Colour: Red\n  Match4: 12\n  IsFirst: True\n", (Berry with { Note = "sweet" }).ToString());

    [Fact]
    public void FirebaseGetsItsOwnKeysInItsOrder() =>
        Assert.Equal(
            [("is_first", 1L), ("price", 1.5), ("match_4", "12"), ("note", new string('x', 99)), ("colour", "red"), ("weight", 7L)],
            Berry.ToFirebase().Select(pair => (pair.Key, pair.Value)));

    [Fact]
    public void ASignalIsToldOnlyToThoseWhoListen()
    {
        var container = new Container();
        var made = 0;
        container.BindEvent<string>(colour =>
        {
            made++;
            return Berry with { Colour = colour };
        });
        var signals = container.Resolve<SignalBus>();
        var told = new List<EventData>();

        signals.Fire("red");
        using (Assert.Single(container.ResolveAll<IEventSource>()).Listen(signals, read => told.Add(read(container)!)))
            signals.Fire("blue");
        signals.Fire("red");

        Assert.Equal(1, made);
        Assert.Equal("blue", Assert.IsType<BerryPicked>(Assert.Single(told)).Colour);
    }

    [Event("berry_picked", Firebase = "is_first price match_4:s note! colour weight")]
    private sealed record BerryPicked(
        string? Note, [OneOf("red", "blue")] string Colour, [Key("match_4")] int Match4, bool IsFirst, float Weight, decimal Price,
        string[] Finders, DateTime PickedAt, [OmittedAtDefault] int? Basket, [FirebaseOnly, Key("weight")] int Grams) : EventData;
}
