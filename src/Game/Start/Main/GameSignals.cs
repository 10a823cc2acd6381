/*
 * Declares on the given container the signal types that the game's features exchange, so that
 * sender and listener share only a type and need not know each other. BindInterface calls
 * BindGameSignals before its other bindings, and PreloaderInstaller reaches it that way. The
 * method keeps no state and returns nothing; its whole effect is on the container. Each type is
 * declared once, and as one that may be unheard.
 */
using Orvat.DeveVudodad.City.Impl;
using Orvat.DeveVudodad.Purchases.Impl;
using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.Tokens;
using Orvat.DeveVudodad.Tokens.Impl;
using Orvat.DeveVudodad.Tokens.Shop.Impl;
using Orvat.DeveVudodad.Tutorials.Impl;
using Orvat.DeveVudodad.UserAvatars.Impl;
using Orvat.DeveVudodad.WhatsNew.Impl;
using Orvat.Framework.Analytics;
using Orvat.Framework.Gui;
using Orvat.Framework.Loader;
using Orvat.Framework.Scenes;
using Orvat.HollinOfUsko.FeatureToggle;
using Orvat.HollinOfUsko.LevelsChart.Impl;
using Orvat.HollinOfUsko.Match3.Impl;
using Orvat.HollinOfUsko.PushNotification.Impl;
using Orvat.HollinOfUsko.Settings;
using Orvat.HollinOfUsko.Settlement;
using Orvat.HollinOfUsko.TapToSound.Impl;
using Orvat.HollinOfUsko.Welcome;

namespace Orvat.HollinOfUsko.Main;

/// <summary>
/// Static because it only carries an extension method; the container passed in decides which scenes
/// share the signals.
/// </summary>
public static class GameSignals
{
    /// <summary>
    /// Declares what any part of the game may tell all others, also before the services of the game are there; a feature declares its own signals where it
    /// binds itself. It belongs to the uppermost context that has scenes below it: a signal that a lower one declares again is not heard above.
    /// </summary>
    public static void BindGameSignals(this Container container)
    {
        // No line uses the result of another, so the order within the method is free and the blank
        // lines only group the types. The flag matters because a signal may be sent while nobody
        // listens, for instance before the services that would follow it are made.
        container.DeclareSignal<OnLoadingProcessSignal>(mayBeUnheard: true);
        container.DeclareSignal<OnLoadCompleteSignal>(mayBeUnheard: true);
        container.DeclareSignal<OnUserAgreementsDialog>(mayBeUnheard: true);
        container.DeclareSignal<OnFirstStartSignal>(mayBeUnheard: true);
        container.DeclareSignal<OnPlayButtonClick>(mayBeUnheard: true);
        container.DeclareSignal<OnPushNotificationOpenedSignal>(mayBeUnheard: true);
        container.DeclareSignal<SceneStartSignal>(mayBeUnheard: true);
        container.DeclareSignal<OnSceneLeavedSignal>(mayBeUnheard: true);
        container.DeclareSignal<FirebaseRemoteConfigChangedSignal>(mayBeUnheard: true);
        container.DeclareSignal<PPredictionPayerMarkerSignal>(mayBeUnheard: true);

        container.DeclareSignal<OnTokenAmountChangedSignal>(mayBeUnheard: true);
        // Getting and spending are separate types, here and in the Hard pair below, so a listener
        // that wants every movement must subscribe to both.
        container.DeclareSignal<BalanceGetSignal>(mayBeUnheard: true);
        container.DeclareSignal<BalanceSpendSignal>(mayBeUnheard: true);
        container.DeclareSignal<HardGetSignal>(mayBeUnheard: true);
        container.DeclareSignal<HardSpendSignal>(mayBeUnheard: true);

        // An attempt, its success, its verification and its failure are four types. A listener of
        // OnBuySuccessSignal alone is not told of the verification; code that must wait for that
        // needs OnBuyVerifiedSignal.
        container.DeclareSignal<OnBuyAttemptSignal>(mayBeUnheard: true);
        container.DeclareSignal<OnBuySuccessSignal>(mayBeUnheard: true);
        container.DeclareSignal<OnBuyVerifiedSignal>(mayBeUnheard: true);
        container.DeclareSignal<PurchaseFailedSignal>(mayBeUnheard: true);

        container.DeclareSignal<OnDlgProfileSignal>(mayBeUnheard: true);
        container.DeclareSignal<HintSignal>(mayBeUnheard: true);
        container.DeclareSignal<OnCitySettingsExit>(mayBeUnheard: true);
        container.DeclareSignal<OnLevelSettingsClose>(mayBeUnheard: true);
        container.DeclareSignal<OnPrivacyPolicyExit>(mayBeUnheard: true);
        container.DeclareSignal<OnTutorialStepStartSignal>(mayBeUnheard: true);
        container.DeclareSignal<OnTutorialStepEndSignal>(mayBeUnheard: true);
        container.DeclareSignal<OnSoftShopCloseSignal>(mayBeUnheard: true);
        container.DeclareSignal<OnLivesShopCloseSignal>(mayBeUnheard: true);
        container.DeclareSignal<OnHardShopOpenSignal>(mayBeUnheard: true);
        container.DeclareSignal<OnHardShopCloseSignal>(mayBeUnheard: true);
        container.DeclareSignal<OnDlgQuickBuyCloseSignal>(mayBeUnheard: true);

        container.DeclareSignal<OnSessionWinSignal>(mayBeUnheard: true);
        container.DeclareSignal<GamePauseChangedSignal>(mayBeUnheard: true);
        container.DeclareSignal<OnLevelFailDlgSignal>(mayBeUnheard: true);
        container.DeclareSignal<OnLevelExitDlgSignal>(mayBeUnheard: true);
        // Like OnPlayButtonClick above, this type is a signal although its name does not end in
        // Signal, so a search by that suffix misses it.
        container.DeclareSignal<DlgLevelStart>(mayBeUnheard: true);
        container.DeclareSignal<LevelStartSignal>(mayBeUnheard: true);
        container.DeclareSignal<OnLevelFinishedSignal>(mayBeUnheard: true);
        container.DeclareSignal<OnLevelStepSignal>(mayBeUnheard: true);
        container.DeclareSignal<OnUseHelpSignal>(mayBeUnheard: true);
        container.DeclareSignal<NarrativeUserSignal>(mayBeUnheard: true);
        container.DeclareSignal<OnCollectPerformanceData>(mayBeUnheard: true);

        container.DeclareSignal<QuestActivateSignal>(mayBeUnheard: true);
        container.DeclareSignal<GoalActivateSignal>(mayBeUnheard: true);
        container.DeclareSignal<GoalCompleteSignal>(mayBeUnheard: true);
        container.DeclareSignal<OnQuestCompleteSignal>(mayBeUnheard: true);
        container.DeclareSignal<OnChapterCompleteSignal>(mayBeUnheard: true);
        container.DeclareSignal<OnDlgTeaserSignal>(mayBeUnheard: true);
        container.DeclareSignal<OnDlgWhatsNewSignal>(mayBeUnheard: true);
        container.DeclareSignal<OnDlgTeaserChapterSignal>(mayBeUnheard: true);
        container.DeclareSignal<OnDlgQuestSignal>(mayBeUnheard: true);

        container.DeclareSignal<OnBuildSettlementSignal>(mayBeUnheard: true);
        container.DeclareSignal<OnBuildCompleteSettlementSignal>(mayBeUnheard: true);
        container.DeclareSignal<OnCloseSettlementSignal>(mayBeUnheard: true);
        // This type and the OnSettlementUpdateSignal below it differ by a few letters but are two
        // signals. A listener of one does not hear the other, so check which one is sent before
        // subscribing.
        container.DeclareSignal<OnSettlementUpdSignal>(mayBeUnheard: true);
        container.DeclareSignal<OnSettlementUpdateSignal>(mayBeUnheard: true);
    }
}
