using Google.Protobuf;
using Google.Protobuf.WellKnownTypes;
using Orvat.HollinOfUsko.Saver.Data;

namespace Game.Tests.Saves;

/// <summary>What saves on players' disks and on the server rely on.</summary>
public sealed class SaveStateTests
{
    private static readonly JsonParser Parser = new(JsonParser.Settings.Default.WithIgnoreUnknownFields(true));

    [Fact]
    public void ADocumentReadsBackAsItWas()
    {
        var save = CreateSave();

        var fromBytes = SaveState.Parser.ParseFrom(save.ToByteArray());
        var fromText = Parser.Parse<SaveState>(save.ToString());

        Assert.All([fromBytes, fromText], copy =>
        {
            Assert.Equal(save, copy);
            Assert.Equal(save.GetHashCode(), copy.GetHashCode());
            Assert.Equal([5, 3, 7], copy.QuestState.GetAllAvailableQuestsIds());
        });
    }

    /// <summary>Something lies in each field that there was when it was stored, so none may ever get another number, kind or name.</summary>
    [Fact]
    public void AStoredSaveReadsAsItsTextForEver()
    {
        var text = File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "Player/Saves/every-field.json"));
        var stored = File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "Player/Saves/every-field.base64"));

        var save = SaveState.Parser.ParseFrom(Convert.FromBase64String(stored));

        Assert.Equal(text.TrimEnd(), new JsonFormatter(JsonFormatter.Settings.Default.WithIndentation()).Format(save));
        Assert.Equal(save, SaveState.Parser.ParseJson(text));
    }

    [Fact]
    public void TheServersTextKeepsItsNames() =>
        Assert.Equal(
            """
            { "building": { }, "chestPerk": { "is_unlocked": true, "current_chest_id": 7 }, "saveVersion": 23,
            "installationDate": "2024-05-01T09:30:00Z", "questStreakSave": { "wasTutorialShown": true } }
            """.ReplaceLineEndings(" "),
            new SaveState
            {
                Building = new BuildingSave(),
                ChestPerk = new ChestPerkSave { IsUnlocked = true, CurrentChestId = 7 },
                SaveVersion = 23,
                InstallationDate = new DateTime(2024, 5, 1, 9, 30, 0, DateTimeKind.Utc).ToTimestamp(),
                QuestStreakSave = new QuestStreakSave { WasTutorialShown = true },
            }.ToString());

    [Fact]
    public void AFieldOfALaterVersionSurvivesASave()
    {
        byte[] unknownField = [0xC2, 0x3E, 0x02, 0x68, 0x69]; // 1000: "hi"
        byte[] stored = [.. new SaveState { SaveVersion = 3 }.ToByteArray(), .. unknownField];

        var save = SaveState.Parser.ParseFrom(stored);
        save.SaveVersion = 4;

        Assert.Equal([.. new SaveState { SaveVersion = 4 }.ToByteArray(), .. unknownField], save.ToByteArray());
    }

    [Fact]
    public void TimersHaveAFixedWidth() =>
        Assert.Equal(
            [0x12, 0x0B, 0x08, 0x01, 0x11, 5, 0, 0, 0, 0, 0, 0, 0],
            new TokenSave { TimesTokens = { { 1, 5 } } }.ToByteArray());

    [Fact]
    public void ACopyIsItsOwnAndCountsAsValid()
    {
        var save = CreateSave();
        save.IsValid = false;

        var copy = save.Clone();
        Assert.True(copy.IsValid);
        Assert.Equal(save, copy);

        save.Token.AmountsByTokenId[2] = 0;
        Assert.Equal(900, copy.Token.AmountsByTokenId[2]);
    }

    private static SaveState CreateSave()
    {
        var save = new SaveState { QuestState = new QuestState(), Token = new TokenSave { AmountsTokens = { { 2, 900 } } } };
        foreach (var quest in (int[])[5, 3, 7])
            save.QuestState.AddAvailableQuest(quest);
        return save;
    }
}
