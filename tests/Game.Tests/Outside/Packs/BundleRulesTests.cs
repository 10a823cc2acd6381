using System.Globalization;
using NSubstitute;
using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.Quests.Impl;
using Orvat.Framework.Assets;
using Orvat.Framework.Assets.Impl;
using Orvat.HollinOfUsko.Bundles;
using Orvat.HollinOfUsko.Bundles.Impl;
using R3;

namespace Game.Tests.Outside.Packs;

public sealed class BundleRulesTests
{
    /// <summary>It is wanted for the levels 5 to 10, and again from 20 on.</summary>
    [Theory]
    [InlineData("4", "")]
    [InlineData("4 5", "trap")]
    [InlineData("4 5 6 10", "")]
    [InlineData("4 12", "")]
    [InlineData("4 12 20 21", "trap")]
    [InlineData("30", "trap")]
    public void APackComesAndGoesWithTheLevels(string stages, string wanted)
    {
        using var content = new TestContent(("rules.xml", """
            <BundlesResourcesProvider>
              <rules>
                <Item bundleName="trap" isLoadByM3Progress="true" m3LoadClamp="5" m3UnloadClamp="10"/>
                <Item bundleName="trap" isLoadByM3Progress="true" m3LoadClamp="20"/>
              </rules>
            </BundlesResourcesProvider>
            """));
        var progress = Substitute.For<IGameProgressData>();
        progress.PassedLevels.Returns(new ReactiveProperty<int>(3));
        var levels = new M3BundleAssistant(progress);
        var quests = new QuestBundleAssistant(Substitute.For<IQuestsDataController>());
        var provider = Substitute.For<IBundleProvider>();
        using var module = new BundlesModule(
            provider, Assets.Load<BundlesResourcesProvider>("rules")!, Substitute.For<IBundlesModuleConfig>(), quests, levels, new SceneBundleAssistant(provider, quests, levels));
        module.Initialize();

        foreach (var stage in stages.Split(' '))
            module.CheckBundlesForM3Stage(int.Parse(stage, CultureInfo.InvariantCulture));

        Assert.Equal(wanted, string.Join(' ', module.AggregatePools().Select(record => record.BundleName)));
    }
}
