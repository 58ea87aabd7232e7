namespace Tarnwel;

/// <summary>
/// What --squash and --squashflea show: the hero runs at a leech or a swarm of fleas, to and fro, until it is squashed. Then the
/// program reports and ends, with code 1 if it survived.
/// </summary>
sealed class SquashShow(World w)
{
    /// <summary>Pixels past the target at which the hero turns.</summary>
    const float SQUASH_PAST = 70;

    /// <summary>Seconds until he gives up, and from the verdict to the program's end.</summary>
    const float SQUASH_LIMIT = 40, SQUASH_TAIL = 6;

    /// <summary>World x at which he starts, and pixels from there to the target.</summary>
    const float SQUASH_X = 180, SQUASH_RUN = 210;

    /// <summary>The target: the leech or the fleas.</summary>
    Enemy squashLeech;

    /// <summary>Seconds that the test has run, and at which it ends the program.</summary>
    float squashT, squashQuit = float.PositiveInfinity;

    /// <summary>1 while the hero runs to the right, −1 to the left.</summary>
    float squashWay = 1;

    /// <summary>Times that he has turned.</summary>
    int squashRuns;
    bool squashDone, squashPassed;

    public void SquashSetup()
    {
        w.PutHero(SQUASH_X);
        squashLeech = (w.squashFleas ? BeastParts.SandFleas : BeastParts.Leech).Make();
        squashLeech.Init(side: 1);
        squashLeech.X = SQUASH_X + SQUASH_RUN;
        w.Enemies.Add(squashLeech);
    }

    public void SquashDemo(float delta)
    {
        squashT += delta;
        if (squashT >= squashQuit) App.Quit(squashPassed ? 0 : 1);
        if (squashDone) return;
        if (!squashLeech.Lives() || squashT > SQUASH_LIMIT || !w.squashFleas && Leech.Squashed > 0)
        {
            (squashDone, squashQuit) = (true, squashT + SQUASH_TAIL);
            squashPassed = w.squashFleas ? SandFleas.Squashed > 0 && !squashLeech.Lives() : Leech.Squashed > 0;
            (GameInput.ForcedAxis, GameInput.ForcedBoost) = (null, null);
            Log.Info($"{SquashVerdict()} runs={squashRuns} t={squashT:F1}");
            return;
        }
        if ((w.hero.X - squashLeech.X) * squashWay > SQUASH_PAST) (squashRuns, squashWay) = (squashRuns + 1, -squashWay);
        (GameInput.ForcedAxis, GameInput.ForcedBoost) = (squashWay, (squashLeech.X - w.hero.X) * squashWay > 0);
    }

    string SquashVerdict()
    {
        var cfg = GameConfig.I.enemies;
        return w.squashFleas
            ? $"squashflea: speed={SandFleas.SquashSpeed:F0} need={cfg.sandFleaSquashSpeed * w.hero.CruiseSpeed:F0} " +
              $"crushed={SandFleas.Squashed} left={(squashLeech.Lives() ? squashLeech.PartsKey : "0")}"
            : $"squash: speed={Leech.SquashSpeed:F0} need={cfg.leechSquashSpeed * w.hero.TopSpeed:F0} crushed={Leech.Squashed}";
    }
}
