namespace Orvat.Framework.OrvatTween;

public interface ITweenClipData
{
    ITweenClip CreateTweenClip(Transform target);
}
