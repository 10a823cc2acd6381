/*
 * Checks that a player keeps the same id and saves through restarts, damaged or lost files and
 * changes of account, and that secrets stay out of the user record. Each Start builds a new
 * container over the same folders, which stands for starting the game again, and the tests spoil
 * or replace files between two starts. Start also renews _paths, so paths are read after it. A
 * proxy takes the place of the save provider and notes in _openedSaves which folder was opened.
 */
using System.Reflection;
using Engine.Injection;
using Google.Protobuf;
using Orvat.Framework.Platforms;
using Orvat.Framework.User;
using Orvat.Framework.User.Data;
using Orvat.HollinOfUsko.Saves;

namespace Game.Tests.User;

public sealed class UserTests : HostTest
{
    private readonly List<string> _openedSaves = [];
    private IPersistentDataPathManager _paths = null!;

    [Fact]
    public void ANewPlayerStaysTheSame()
    {
        var id = Start().UserData.UserId;
        Assert.NotEqual(Guid.Empty, id);
        // The id from the record also names the folder of the saves, so a changed id would mean
        // lost progress.
        Assert.Equal(Path.Combine("Users", id.ToString(), "Saves"), Path.GetRelativePath(Orvat.Framework.OrvatDataPath.PersistentDataPath, _openedSaves[0]));

        var again = Start().UserData;
        Assert.Equal((id, Device.Id), (again.UserId, again.SupportId));
        Assert.Equal(_openedSaves[0], _openedSaves[1]);
    }

    [Theory]
    [InlineData("no message")]
    [InlineData("")]
    public void AnUnreadableRecordLosesNoProgress(string record)
    {
        var id = Start().UserData.UserId;
        File.WriteAllText(_paths.UserDataPath, record);

        Assert.Equal(id, Start().UserData.UserId);
        // Counted before the next start: the damage is logged once, and the start after that must
        // still find the same id.
        Assert.Single(Host.LogLines, line => line.StartsWith("Error"));
        Assert.Equal(id, Start().UserData.UserId);
    }

    [Fact]
    public void ADamagedNoteOfWhoPlaysLosesNoProgress()
    {
        var id = Start().UserData.UserId;
        File.WriteAllText(Path.Combine(_paths.PersistentDataPath, "..", "MetaData"), "\0\0");

        // Only the note one folder above the player's own was spoilt, so the id has to be found
        // without it.
        Assert.Equal(id, Start().UserData.UserId);
    }

    /// <summary>Each of these says who plays.</summary>
    [Theory]
    [InlineData("MetaData")]
    [InlineData("UserData")]
    [InlineData("keychain-user_id.dat")]
    public void NoDamagedByteLosesProgress(string file)
    {
        // Damage may be logged as an exception, which must not end the test here.
        Host.ThrowsLoggedExceptions = false;
        var id = Start().UserData.UserId;
        // Stores the same id here as in the files, so that the sources agree before one of them is
        // damaged.
        new DefaultPersistentStorage().UpsertItem("user_id", $"{id}");
        var path = Directory.GetFiles(Folders.PersistentData, file, SearchOption.AllDirectories).Single();
        var whole = File.ReadAllBytes(path);
        for (var place = 0; place < whole.Length; place++)
        {
            var damaged = (byte[])whole.Clone();
            // Flips the lowest bit of one byte, which can turn the digit 4 (0x34) into 5 (0x35):
            // an id that still reads well but is wrong. Each round starts from the whole file, so
            // damage does not add up.
            damaged[place] ^= 1;
            File.WriteAllBytes(path, damaged);
            Assert.Equal(id, Start().UserData.UserId);
            Assert.Equal($"{id}", _paths.UserId);
        }
    }

    [Fact]
    public void ALostFolderKeepsTheIdThatTheServerKnows()
    {
        var known = Guid.NewGuid();
        Start();
        new DefaultPersistentStorage().UpsertItem("user_id", known.ToString());
        // With the folder gone, the stored user_id is the only one that still names the known
        // player.
        Directory.Delete(_paths.PersistentDataPath, recursive: true);

        Assert.Equal(known, Start().UserData.UserId);
        Assert.Equal(known.ToString(), _paths.UserId);
    }

    [Fact]
    public void WhoWasSignedInLastPlaysOn()
    {
        var first = Start().UserData.UserId;
        _paths.SaveMetadata(Guid.NewGuid().ToString());
        var second = Start().UserData.UserId;
        Assert.NotEqual(first, second);
        // The stored id names somebody who has a folder here, so it wins over the note that names
        // the second player.
        new DefaultPersistentStorage().UpsertItem("user_id", first.ToString());
        Assert.Equal(first, Start().UserData.UserId);
        // Nobody by that name has played here.
        new DefaultPersistentStorage().UpsertItem("user_id", Guid.NewGuid().ToString());
        // An id without a folder here must not start a new player, so the first one plays on.
        Assert.Equal(first, Start().UserData.UserId);
    }

    [Fact]
    public void AnotherPlayerHasAFolderOfTheirOwn()
    {
        var user = Start();
        var other = Guid.NewGuid();
        _paths.SaveMetadata(other.ToString());
        user.SetUserId(other.ToString());
        // Setting the same id again must not open the saves again: one opening at the start and
        // one for the switch make two.
        user.SetUserId(other.ToString());

        Assert.Equal(2, _openedSaves.Distinct().Count());
        Assert.Equal(2, _openedSaves.Count);
        Assert.Equal(other, Start().UserData.UserId);
        // An id that would lead out of the users' folder must be refused. Both calls stand in the
        // lambda, so either of them may throw.
        Assert.Throws<ArgumentException>(() =>
        {
            _paths.SaveMetadata("../other");
            return _paths.PersistentDataPath;
        });
    }

    [Fact]
    public void WhoForgetsTheirAccountStaysTheSamePlayer()
    {
        var user = Start();
        var (id, password) = (user.UserData.UserId, user.UserData.Password);
        user.SetFacebookSocial("a friend", "0", "a token");
        Assert.Equal("a token", Start().UserData.Facebook!.AccessToken);
        // The token came back after a restart, yet neither it nor the password may stand in the
        // record as text.
        var file = File.ReadAllText(_paths.UserDataPath);
        Assert.DoesNotContain("a token", file);
        Assert.DoesNotContain(password, file);

        user.ClearCredentials();
        Assert.Equal(("", "", null), (user.UserData.Email, user.UserData.Password, user.UserData.Facebook));
        var again = Start().UserData;
        Assert.Equal(id, again.UserId);
        // Forgetting the account empties the password, and the next start makes a new one while
        // the id stays.
        Assert.NotEqual(password, again.Password);
    }

    [Fact]
    public void AnOldRecordsPasswordMovesIntoTheKeychain()
    {
        var record = (UserData)Start().UserData;
        // Without a keychain entry the password in the record is the only one. The next start must
        // take it over and write the record again without it.
        Keychain.DeleteValue($"password-{record.UserId}");
        using (var file = File.Create(_paths.UserDataPath))
            new UserData(record) { Password = "from an old file" }.WriteTo(file);
        Assert.Equal("from an old file", Start().UserData.Password);
        Assert.DoesNotContain("from an old file", File.ReadAllText(_paths.UserDataPath));
    }

    /// <summary>
    /// The save provider is bound before IUser is resolved, because the user module opens the saves
    /// through it. SavesStoragePath is read at each opening, so it gives the folder of whoever
    /// plays at that moment.
    /// </summary>
    private IUser Start()
    {
        var container = new Container();
        container.BindPersistentStorage().BindPlatforms().BindUserModule();
        _paths = container.Resolve<IPersistentDataPathManager>();
        var saves = DispatchProxy.Create<ISaveStateProvider, SaveOpening>();
        ((SaveOpening)saves).Opened = () => _openedSaves.Add(_paths.SavesStoragePath);
        container.Bind<ISaveStateProvider>().ToInstance(saves);
        return container.Resolve<IUser>();
    }

    /// <summary>Knows of a save only that its files are opened.</summary>
    public class SaveOpening : DispatchProxy
    {
        /// <summary>
        /// DispatchProxy.Create makes the object without arguments, so the callback starts out
        /// empty and is set afterwards.
        /// </summary>
        public Action Opened { get; set; } = () => { };

        /// <summary>
        /// A call to another member of the provider fails the test, which keeps the user module to
        /// opening the storage. The null result is enough as long as nothing uses the storage.
        /// </summary>
        protected override object? Invoke(MethodInfo? targetMethod, object?[]? args)
        {
            Assert.Equal(nameof(ISaveStateProvider.CreateDataStorage), targetMethod!.Name);
            Opened();
            return null;
        }
    }
}
