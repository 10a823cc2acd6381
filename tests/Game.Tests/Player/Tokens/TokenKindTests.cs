/*
 * Checks how recoverable and timed tokens change with the clock, both while they run and when they
 * are made again from what was saved. The class is its own save provider, and MakeLives and
 * MakeTimed use the same Id and _save, so making a second token stands for closing and reopening
 * the game. Pass moves the clock and then steps the host, which lets running timers notice. Tests
 * that advance the clock without stepping look at the moment before a timer has noticed.
 */
using Orvat.DeveVudodad.Tokens;
using Orvat.DeveVudodad.Tokens.Impl;
using Orvat.HollinOfUsko.Balance.Data;
using Orvat.HollinOfUsko.Saver.Data;

namespace Game.Tests.Tokens;

/// <summary>What becomes of each kind of token as time passes, with the game open or closed.</summary>
public sealed class TokenKindTests : HostTest, ITokenSavesPartProvider
{
    private const int Id = 1;
    private const int RecoveryMinutes = 30;

    private readonly TokenSave _save = new();

    public ITokenSavesPart TokenSavesPart => _save;

    /// <summary>
    /// minutesToNext says when the next life is due, negative if that has passed. With 3 saved and
    /// -40, lives came 40 and 10 minutes ago, which makes 5 with 20 minutes left on the timer. With
    /// -70 a third recovery has gone by too, and the timer is at 0. A wait of 300 minutes is cut to
    /// one recovery period.
    /// </summary>
    [Theory]
    [InlineData(3, 10, 3, 10)]
    [InlineData(3, -10, 4, 20)]
    [InlineData(3, -40, 5, 20)] // One too many is on its way.
    [InlineData(3, -70, 5, 0)]
    [InlineData(3, null, 5, 0)]
    [InlineData(5, -10, 5, 0)]
    [InlineData(3, 300, 3, RecoveryMinutes)] // The clock was turned back.
    public void LivesComeBackWhileTheGameIsClosed(int saved, int? minutesToNext, int amount, int minutesLeft)
    {
        _save.AmountsTokens[Id] = saved;
        if (minutesToNext is { } minutes)
            _save.TimesTokens[Id] = Device.Now.DateTime.AddMinutes(minutes).Ticks;

        var lives = MakeLives();

        Assert.Equal((amount, minutesLeft), (lives.Amount.CurrentValue, (int)lives.Timer.CurrentValue.TotalMinutes));
        // What was regained while closed has to be written back when the token is made, not at
        // some later change.
        Assert.Equal(amount, _save.AmountsTokens[Id]);
    }

    [Fact]
    public void LivesComeBackOneByOneWhileTheGameRuns()
    {
        var lives = MakeLives();
        Assert.Equal((5, false), (lives.Amount.CurrentValue, lives.Timer.IsRun));

        lives.AddToAmount(-7);
        Assert.Equal(0, lives.Amount.CurrentValue);
        Pass(minutes: 10);
        lives.AddToAmount(2);
        lives.AddToAmount(-1);
        // Going from 0 to 2 and back to 1 must not restart the wait, so 20 of the 30 minutes
        // remain.
        Assert.Equal(20, lives.Timer.CurrentValue.TotalMinutes, 0.1);
        Pass(minutes: 20);
        Assert.Equal(2, lives.Amount.CurrentValue);
        Pass(minutes: 90);
        Assert.Equal(5, lives.Amount.CurrentValue);

        // A late time sync puts the clock right.
        lives.AddToAmount(-1);
        Pass(minutes: -180);
        // Three hours back would make the wait far longer than a recovery, so it is held to at
        // most 30 minutes.
        Assert.InRange(lives.Timer.CurrentValue.TotalMinutes, 29, 30);
    }

    [Fact]
    public void MoreLivesCanBecomePossible()
    {
        var lives = MakeLives();
        lives.ModifyMaxValue(7);
        // Raising the maximum also fills the lives. The second token reads 7 from the save
        // although its balance item says 5.
        Assert.Equal((7, 7), (lives.Amount.CurrentValue, MakeLives().Max));
        lives.ModifyMaxValue(5);
        Assert.Equal(5, lives.Amount.CurrentValue);
    }

    [Fact]
    public void ATimedTokenLastsAsLongAsItWasGiven()
    {
        var token = MakeTimed();
        token.AddToAmount(-10);
        Assert.Equal(0, token.Amount.CurrentValue);

        token.AddToAmount(30);
        // AddToAmount takes minutes while Amount counts seconds, so 30 becomes 1800.
        Assert.Equal(1800, token.Amount.CurrentValue);
        token.AddToAmount(15);
        Pass(minutes: 40);
        // Of 30 + 15 minutes 40 have passed, which leaves 300 seconds less the few that the steps
        // take.
        Assert.InRange(MakeTimed().Amount.CurrentValue, 295, 300);
        Pass(minutes: 5);
        Assert.Equal((0, 0), (token.Amount.CurrentValue, MakeTimed().TotalSeconds));
    }

    [Fact]
    public void AMovedClockTakesAndGivesNothing()
    {
        Host.Clock.Zone = TimeZoneInfo.FindSystemTimeZoneById("Europe/Berlin");
        // Berlin's clocks go back 50 minutes from now, inside the two hours given below. Reckoning
        // in local time would be an hour off.
        Host.Clock.Now = new DateTimeOffset(2026, 10, 25, 0, 10, 0, TimeSpan.Zero);
        MakeTimed().AddToAmount(120);
        Assert.InRange(MakeTimed().TotalSeconds, 7190, 7200);

        var running = MakeTimed();
        Host.Clock.Now = Host.Clock.Now.AddYears(-8);
        Assert.InRange(MakeTimed().TotalSeconds, 7190, 7200);
        Pass(minutes: 1);
        running.AddToAmount(10);
        // 7200 seconds less the minute that passed, plus 600, is about 7740. The eight years back
        // must not show in it.
        Assert.InRange(running.TotalSeconds, 7700, 7800);
    }

    [Theory]
    [InlineData(0, "")]
    [InlineData(59, "59m")]
    [InlineData(60, "1h ")]
    [InlineData(90, "1h 30m")]
    public void TimeIsWrittenInHoursAndMinutes(int minutes, string text) => Assert.Equal(text, MakeTimed().ValueToString(minutes));

    /// <summary>A game that ends before the next tick keeps all of it.</summary>
    [Fact]
    public void WhatComesOnTopOfARunningTimeIsKeptAtOnce()
    {
        var token = MakeTimed();
        token.AddToAmount(1);
        Host.Clock.Advance(TimeSpan.FromSeconds(59.5));
        token.AddToAmount(3 * 24 * 60);
        // Half a second of the first minute was left. No step has run since, so the new token can
        // only know of the three days if AddToAmount saved them itself; rounding hides the half
        // second.
        Assert.Equal(3 * 24 * 60, (int)Math.Round(MakeTimed().Timer.CurrentValue.TotalMinutes));
    }

    /// <summary>An event may pay before the first tick after that.</summary>
    [Fact]
    public void WhatIsGivenWhenTheMachineHasSleptLastsFromNowOn()
    {
        var token = MakeTimed();
        token.AddToAmount(10);
        Host.Clock.Advance(TimeSpan.FromDays(3));
        token.AddToAmount(15);
        // The ten minutes ran out unnoticed during the sleep. The new 15 must count from now,
        // neither added to the stale ten nor eaten up by the three days.
        Assert.Equal(15 * 60, token.Amount.CurrentValue);
    }

    [Fact]
    public void ATimerCanBeSetAnew()
    {
        var timer = new Orvat.DeveVudodad.Tokens.Timer();
        var ends = 0;
        timer.OnComplete += () => ends++;
        timer.Set(600);
        timer.Set(1860);
        Pass(minutes: 30);
        // The second Set replaces the first without completing it, so OnComplete has not been
        // raised yet.
        Assert.Equal((true, 0), (timer.IsRun, ends));
        timer.Add(-5);
        Host.Step(60);
        Assert.Equal((true, 1), (timer.IsCompleted, ends));
    }

    private RecoverableToken MakeLives() => new(Id, new RecoverableTokenData(), new TokensBalanceItem { DefaultAmount = 5, MaxValue = 5 }, this);

    private TokenWithTimer MakeTimed() => new(Id, new TokenWithTimerData(), new TokensBalanceItem(), this);

    /// <summary>Timers look at the device's clock about once a second.</summary>
    private void Pass(int minutes)
    {
        Host.Clock.Advance(TimeSpan.FromMinutes(minutes));
        Host.Step(60);
    }
}
