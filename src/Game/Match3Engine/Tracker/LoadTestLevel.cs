using System.Collections;
using System.Text;
using Newtonsoft.Json;
using Orvat.Framework;
using Orvat.Framework.Tracker;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Tracker;

/// <summary>The beginning of every track: the level of a test starts anew.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class LoadTestLevel(string testName) : FrameworkObject<IMatch3Module>, IBehavioralEvent
{
    [Inject] private IMatch3Module? match3Module = null;
    [JsonProperty] private readonly string testName = testName;
    private RandomState _chance;

    public IEnumerator Emulate(SceneObject? target)
    {
        if (match3Module is null)
            Inject();
        _chance = Randomness.State;
        match3Module!.OnBeforeStartExternalLevel += RestoreChance;
        match3Module.StartExternalLevelByCheat(new TextAsset(testName, Encoding.UTF8.GetBytes(TestHelper.GetLevelFromTest(testName) ?? "")));
        yield return new WaitForUserCanPlay(match3Module);
    }

    /// <summary>What the level before drew until it was gone must not change this one.</summary>
    private void RestoreChance()
    {
        match3Module!.OnBeforeStartExternalLevel -= RestoreChance;
        Randomness.State = _chance;
    }
}
