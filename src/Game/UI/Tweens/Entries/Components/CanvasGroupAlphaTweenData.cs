/*
 * Animates a canvas group's Alpha through the getter and setter given to PropertyTweenData.
 */
using Engine.UI;

namespace Orvat.Framework.OrvatTween.Impl;

public sealed class CanvasGroupAlphaTweenData() : PropertyTweenData<CanvasGroup, float>(
    "Fade canvas group", group => group.Alpha, (group, value) => group.Alpha = value);
