using ContentBuilder;
using Google.Protobuf.Collections;
using Orvat.HollinOfUsko.Balance.Data;
using Orvat.HollinOfUsko.Localization.Data;

namespace Engine.Tests;

public sealed class ContentBuildTests : IDisposable
{
    private const string Star = """
        <svg xmlns="http://www.w3.org/2000/svg" width="40" height="30" data-pivot="0 1">
          <rect x="10" y="5" width="20" height="10" fill="#f00" fill-opacity="0.5"/>
        </svg>
        """;

    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("build-");

    private string Source => Path.Combine(_folder.FullName, "source");

    private string Output => Path.Combine(_folder.FullName, "output");

    public void Dispose() => _folder.Delete(recursive: true);

    [Fact]
    public void MakesOnlyWhatChangedAnew()
    {
        Write("ui/star.svg", Star);
        Write("chips/red.svg", Star);
        Write("ui/button.xml", "<Rect/>");
        Write("pop.xml", "<Sound><Tone release=\"0.01\"/></Sound>");
        Assert.Equal(["pictures of chips/", "pictures of ui/", "pop.xml", "ui/button.xml"], Build().Redone);
        Assert.Empty(Build().Redone);

        Write("ui/star.svg", Star.Replace("#f00", "#0f0"));
        File.Delete(Path.Combine(Source, "ui/button.xml"));
        File.Delete(Path.Combine(Output, "pop.wav"));
        Assert.Equal(["pictures of ui/", "pop.xml"], Build().Redone);
        Assert.Equal(["chips/red", "pop", "ui/star"], ContentIndex.Read(Output).Entries.Keys.Order());
        Assert.False(File.Exists(Path.Combine(Output, "ui/button.xml")));
    }

    [Fact]
    public void WhoReadsTheLastBuildIsNotDisturbed()
    {
        Write("ui/button.xml", "<Rect name=\"Play\"/>");
        Build();
        using var reader = new StreamReader(new FileStream(Path.Combine(Output, "ui/button.xml"), FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete));
        Write("ui/button.xml", "<Rect/>");
        Assert.Single(Build().Redone);
        Assert.Equal("<Rect name=\"Play\"/>", reader.ReadToEnd());
    }

    [Fact]
    public void ABuildServerSaysWhichBuildItIs()
    {
        Write("BuildDescription.xml", "<BuildDescription remoteEnvironment=\"staging\" description=\"mine_{version}_1\" />");
        Build();
        Assert.Contains($"staging\" description=\"mine_{Device.ApplicationVersion}_1", Read());
        Environment.SetEnvironmentVariable("BUILD_DESCRIPTION", "night_57");
        Environment.SetEnvironmentVariable("REMOTE_CONFIG_ENV", "production");
        try
        {
            Assert.Single(Build().Redone);
            Assert.Contains("production\" description=\"night_57", Read());
        }
        finally
        {
            Environment.SetEnvironmentVariable("BUILD_DESCRIPTION", null);
            Environment.SetEnvironmentVariable("REMOTE_CONFIG_ENV", null);
        }

        string Read() => File.ReadAllText(Path.Combine(Output, "BuildDescription.xml"));
    }

    [Fact]
    public void PicturesBecomeTrimmedSpritesOfTheirFullSize()
    {
        Write("ui/star.svg", Star);
        Write("ui/frame.svg", Star.Replace("data-pivot=\"0 1\"", "data-border=\"4 3 2 1\" data-units=\"50\""));
        Build();
        RunOnce.Run();
        Assets.Mount(ContentIndex.Read(Output));

        var star = Assets.Load<Sprite>("ui/star")!;
        Assert.Equal(new Vector2(40, 30), star.Size);
        Assert.Equal(new Vector2(0, 1), star.Pivot);
        Assert.Equal(new Vector4(9, 14, 9, 4), star.Padding);
        Assert.Equal(star.PixelRect.Width * 2, star.TextureRect.Width * star.Texture.Width, 0.01f);
        Assert.Equal(star.Size.Y * 2, star.WholeTextureRect.Height * star.Texture.Height, 0.01f);
        Assert.Equal(star.Padding.W * 2, (star.TextureRect.Y - star.WholeTextureRect.Y) * star.Texture.Height, 0.01f);

        var frame = Assets.Load<Sprite>("ui/frame")!;
        Assert.Equal((new Vector4(4, 3, 2, 1), Vector4.Zero, 50), (frame.Border, frame.Padding, frame.PixelsPerUnit));
        Assert.Same(star.Texture, frame.Texture);

        // Half-transparent red, with alpha multiplied in, in the middle of the picture and of its copy of half the size, which can also be read alone.
        var path = Path.Combine(Output, "ui/pictures1.texture");
        using var texture = TextureFile.Read(path);
        using var copies = TextureFile.Read(path, isSharp: false);
        var (width, height) = (texture.Width, texture.Height);
        var center = star.TextureRect.Center;
        Assert.Equal([128, 0, 0, 128], Pixel(texture, 0, width, height));
        Assert.Equal([128, 0, 0, 128], Pixel(texture, width * height * 4, width / 2, height / 2));
        Assert.Equal((width / 2, height / 2), (copies.Width, copies.Height));
        Assert.Equal([128, 0, 0, 128], Pixel(copies, 0, width / 2, height / 2));

        byte[] Pixel(UnpackedTexture from, int start, int width, int height) =>
            from.Rgba.Slice(start + ((int)(center.Y * height) * width + (int)(center.X * width)) * 4, 4).ToArray();
    }

    [Theory]
    [InlineData("a.xml", "<Rect>\n<b", 2, "")]
    [InlineData("a.svg", "<svg xmlns=\"http://www.w3.org/2000/svg\" width=\"9\" height=\"9\">\n<rect fill=\"url(#gold)\"/></svg>", 2, "'gold'")]
    [InlineData("a.svg", "<svg xmlns=\"http://www.w3.org/2000/svg\" width=\"9\" height=\"9\"\n data-border=\"1 2\"/>", 2, "data-border")]
    [InlineData("a.xml", "<Sound>\n<Tone pitch=\"H4\"/>\n</Sound>", 2, "'H4'")]
    [InlineData("a.xml", "<Sound>\n\n<Melody instrument=\"harp\" notes=\"C4\"/></Sound>", 3, "'harp'")]
    [InlineData("a.texts.tsv", "key\tEN", 1, "PL")]
    [InlineData("a.texts.tsv", "key\tEN\tRU\tDE\tES\tFR\tIT\tJA\tKO\tPT\tCS\tPL\nok\t\t2\t3\t4\t5\t6\t7\t8\t9\t10\t11", 2, "English")]
    [InlineData("a.json", "{\"@type\": \"/VersionBalance\",\n\"major\": 1,\n\"minr\": 2}", 3, "minr")]
    [InlineData("a.json", "{\"@type\": \"/TokensShopItemData\",\n\"token_id\": \"Coins\"}", 2, "Coins")]
    [InlineData("a.json", "{\"@type\": \"/Versions\"}", 1, "Versions")]
    [InlineData("a.json", "{\"@type\": \"/VersionBalance\"", 1, "end of document")]
    [InlineData("same.txt", "", 1, "'same' belongs to")]
    public void BrokenFilesAreErrorsWithTheirLineUntilTheyAreMended(string path, string text, int line, string message)
    {
        Write("same.json", "{}");
        Write(path, text);
        for (var round = 0; round < 2; round++)
        {
            var error = Assert.Single(Build().Errors);
            Assert.EndsWith(path, error.Source);
            Assert.Equal(line, error.Line);
            Assert.Contains(message, error.Message);
        }
        Assert.Equal(["same"], ContentIndex.Read(Output).Entries.Keys);
    }

    [Fact]
    public void MessagesNumberTheTokensThatTheirDocumentsName()
    {
        Write("a.json", """
            {"@type": "/BalanceData", "tokens": {"balance_map": {"Life": {"default_amount": 5}, "2": {"default_amount": 50}}},
            "match3_extra_moves_balance": {"balance_map": {"0": {"price_token_id": "Crystal"}}}}
            """);
        Build();
        var balance = BalanceData.Parser.ParseFrom(File.ReadAllBytes(Path.Combine(Output, "a.bytes")));
        Assert.Equal([1, 2], balance.Tokens.BalanceMap.Keys.Order());
        Assert.Equal(2, balance.Match3ExtraMovesBalance.BalanceMap[0].PriceTokenId);
    }

    [Fact]
    public void TextsBesideTheirFeaturesJoinInOneLocaleALanguage()
    {
        const string languages = "key\tEN\tRU\tDE\tES\tFR\tIT\tJA\tKO\tPT\tCS\tPL\n";
        Write("shop/shop.texts.tsv", languages + "buy\tBuy\\nnow\tb\tKaufen\td\te\tf\tg\th\ti\tj\tk\n");
        Write("map/map.texts.tsv", languages + "go\tGo\tb\t\td\n");
        Build();
        Assert.Equal(new MapField<string, string> { ["buy"] = "Buy\nnow", ["go"] = "Go" }, Locale.Parser.ParseFrom(Built("0/locale")).Data);
        // The game shows the development locale's text for what a language lacks.
        Assert.Equal(new MapField<string, string> { ["buy"] = "Kaufen" }, Locale.Parser.ParseFrom(Built("3/locale")).Data);
        Assert.Equal("Go", DevLocale.Parser.ParseFrom(Built("development")).Data["go"].Value);

        byte[] Built(string file) => File.ReadAllBytes(Path.Combine(Output, "StreamingData/Locales", file));
    }

    private void Write(string path, string text)
    {
        var file = Path.Combine(Source, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }

    private BuildResult Build() => ContentBuild.Run(Source, Output);
}
