using System.Collections;
using System.Text;
using Newtonsoft.Json;
using Orvat.Framework.Tracker;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Tracker;

/// <summary>The beginning of every track: the level of a test starts anew.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class LoadTestLevel(string testName) : IBehavioralEvent
{
    [JsonProperty] private readonly string testName = testName;

    public IEnumerator Emulate(SceneObject? target)
    {
        var match3Module = TestHelper.Services.Resolve<IMatch3Module>();
        var chance = Randomness.State;
        match3Module.OnBeforeStartExternalLevel += RestoreChance;
        match3Module.StartExternalLevelByCheat(new TextAsset(testName, Encoding.UTF8.GetBytes(TestHelper.GetLevelFromTest(testName) ?? "")));
        yield return new WaitForUserCanPlay(match3Module);

        // What the level before drew until it was gone must not change this one.
        void RestoreChance()
        {
            match3Module.OnBeforeStartExternalLevel -= RestoreChance;
            Randomness.State = chance;
        }
    }
}

/// <summary>What else than the level's own file decided how it was played.</summary>
public sealed class StartedLevelSettings
{
    public bool IsMegaPinwheelEnabled;
}
