namespace Orvat.Framework.Sound.Impl;
