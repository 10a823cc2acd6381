using Engine.Animation;
using Engine.UI;
using Orvat.Framework.Assets;

namespace Orvat.HollinOfUsko.CutScenes.Impl;

/// <summary>Plays a film once in a picture of the interface. What lies behind it is seen before the first picture and after the last, also where the film can't be read.</summary>
public sealed class PlaybackStreamingAssetsVideo : Component
{
    [Authored] private AssetReference<TextAsset> _videoClip = new();

    /// <summary>Shows the film; it is hidden as long as there is nothing to see.</summary>
    [Authored] private Image _rawImage = null!;

    private Film? _film;
    private Sprite? _sprite;

    protected override void OnStart() => Play().Forget();

    private async ValueTask Play()
    {
        _rawImage.Enabled = false;
        try
        {
            _film = Engine.Assets.Load<TextAsset>(_videoClip.AssetId) is { } clip ? Film.Open(clip.Bytes) : null;
            if (_film is null)
                Log.Error($"PlaybackStreamingAssetsVideo: '{_videoClip.AssetId}' is no film");
            var end = GameTime.Scaled.Now;
            while (_film is { IsOver: false } film)
            {
#pragma warning disable RS0030 // Nobody else touches the film meanwhile.
                var seconds = await Task.Run(film.ReadNext);
#pragma warning restore RS0030
                await Wait.Until(() => GameTime.Scaled.Now >= end, DestroyToken);
                // A film that the computer is too slow for takes longer, but leaves out nothing.
                end = Math.Max(end, GameTime.Scaled.Now - seconds) + seconds;
                Present(film);
            }
            await Wait.Until(() => GameTime.Scaled.Now >= end, DestroyToken);
        }
        finally
        {
            if (!IsDestroyed)
                _rawImage.Enabled = false;
            // Not before: a film must not go while another thread reads it.
            TearDown();
        }
    }

    private void Present(Film film)
    {
        _sprite ??= new Sprite
        {
            Name = "film",
            Texture = Graphics.Device.CreateTexture(film.Width, film.Height, hasMipmaps: false),
            TextureRect = new Rect(0, 0, 1, 1),
            Size = new Vector2(film.Width, film.Height),
        };
        film.WriteTo(_sprite.Texture);
        _rawImage.Sprite = _sprite;
        _rawImage.Enabled = true;
    }

    private void TearDown()
    {
        _sprite?.Texture.Destroy();
        _sprite = null;
        _film?.Dispose();
        _film = null;
    }
}
