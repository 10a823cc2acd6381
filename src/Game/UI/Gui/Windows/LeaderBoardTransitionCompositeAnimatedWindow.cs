namespace Orvat.Framework.Gui.Impl;

/// <summary>The same for the windows around a leader board, which know it by this name.</summary>
public sealed class LeaderBoardTransitionCompositeAnimatedWindow : TransitionCompositeAnimatedWindow;
