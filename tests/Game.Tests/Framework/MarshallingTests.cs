using Google.Protobuf;
using Orvat.Framework;
using Orvat.HollinOfUsko.Balance.Data;
using JsonFormatter = Orvat.Framework.JsonFormatter;

namespace Game.Tests.Framework;

public sealed class MarshallingTests
{
    private static readonly VersionBalance Message = new() { Major = 3, Patch = 7 };

    [Fact]
    public void MessagesComeBackFromBytesAndFromJson()
    {
        foreach (var marshaller in (IMarshaller<VersionBalance>[])[new ProtoMarshaller<VersionBalance>(), new JsonMarshaller<VersionBalance>()])
        {
            var stream = new MemoryStream();
            marshaller.Write(Message, stream);
            stream.Position = 0;
            Assert.Equal(Message, marshaller.Read(stream));
        }
        var unknown = new MemoryStream("{\"major\": 3, \"colour\": 1}"u8.ToArray());
        Assert.Throws<InvalidProtocolBufferException>(() => new JsonMarshaller<VersionBalance>().Read(unknown));
    }

    [Theory]
    [InlineData("""{"a":1,"b":[2,3]}""", "{|    \"a\": 1,|    \"b\": [|        2,|        3|    ]|}")]
    [InlineData("{}", "{|    |}")]
    [InlineData("""["a\",{","b\\",1]""", """[|    "a\",{",|    "b\\",|    1|]""")]
    public void JsonIsLaidOutOverLines(string compact, string lines) =>
        Assert.Equal(lines, JsonFormatter.Format(compact).Replace(Environment.NewLine, "|"));

    [Fact]
    public void BuiltInMessagesAreReadWhereverTheyAre()
    {
        using var log = new LogLines();
        using var content = new TestContent(
            ("numbers.json", "{\"major\": 3, \"patch\": 7}"),
            ("included.xml", "<BuiltInVersion _bytes=\"numbers\"/>"),
            ("file.xml", "<BuiltInVersion _compileType=\"streamingAssets\" _reference=\"version.bytes\"/>"),
            ("lost.xml", "<BuiltInVersion _compileType=\"streamingAssets\" _reference=\"lost.bytes\"/>"),
            ("left-out.xml", "<BuiltInVersion _compileType=\"none\"/>"));
        var installed = Folders.Installed;
        Folders.Installed = content.Folder;
        try
        {
            Directory.CreateDirectory(StreamingData.FullStreamingDataPath);
            File.WriteAllBytes(Path.Combine(StreamingData.FullStreamingDataPath, "version.bytes"), Message.ToByteArray());

            Assert.Equal(Message, Load("included"));
            Assert.Equal(Message, Load("file"));
            Assert.Empty(log.Lines);
            // An empty message would pass for a document in which every number is 0.
            Assert.Null(Load("lost"));
            Assert.Null(Load("left-out"));
            Assert.Equal(2, log.Lines.Count);
        }
        finally
        {
            Folders.Installed = installed;
        }

        static VersionBalance? Load(string id) => Assets.Load<BuiltInVersion>(id)!.LoadData();
    }

    public sealed class BuiltInVersion : ProtoStreamingData<VersionBalance>
    {
        protected override MessageParser<VersionBalance> Parser => VersionBalance.Parser;
    }
}
