namespace Tarnwel;

// The hero runs at a leech or a swarm of fleas, to and fro, until it is squashed; then the program reports and ends,
// with code 1 when nothing was.
public partial class World
{
    /// <summary>Pixels past the target at which he turns; seconds until he gives up, and from the verdict to the end.</summary>
    const float SQUASH_PAST = 70, SQUASH_LIMIT = 40, SQUASH_TAIL = 6;

    /// <summary>Where he starts, and how far from there the target stands.</summary>
    const float SQUASH_X = 180, SQUASH_RUN = 210;

    Enemy squashLeech;
    float squashT, squashWay = 1, squashQuit = float.PositiveInfinity;
    int squashRuns;
    bool squashDone, squashPassed;

    public void SquashSetup()
    {
        PutHero(SQUASH_X);
        squashLeech = (squashFleas ? BeastParts.SandFleas : BeastParts.Leech).Make();
        squashLeech.Init(1, Day);
        squashLeech.X = SQUASH_X + SQUASH_RUN;
        Enemies.Add(squashLeech);
    }

    public void SquashDemo(float delta)
    {
        squashT += delta;
        if (squashT >= squashQuit) App.Quit(squashPassed ? 0 : 1);
        if (squashDone) return;
        if (!squashLeech.Lives() || squashT > SQUASH_LIMIT || !squashFleas && Leech.Squashed > 0)
        {
            (squashDone, squashQuit) = (true, squashT + SQUASH_TAIL);
            squashPassed = squashFleas ? SandFleas.Squashed > 0 && !squashLeech.Lives() : Leech.Squashed > 0;
            (GameInput.ForcedAxis, GameInput.ForcedBoost) = (null, null);
            Log.Info($"{SquashVerdict()} runs={squashRuns} t={squashT:F1}");
            return;
        }
        if ((hero.X - squashLeech.X) * squashWay > SQUASH_PAST) (squashRuns, squashWay) = (squashRuns + 1, -squashWay);
        (GameInput.ForcedAxis, GameInput.ForcedBoost) = (squashWay, (squashLeech.X - hero.X) * squashWay > 0);
    }

    string SquashVerdict()
    {
        var cfg = GameConfig.I.enemies;
        return squashFleas
            ? $"squashflea: speed={SandFleas.SquashSpeed:F0} need={cfg.sandFleaSquashSpeed * hero.CruiseSpeed:F0} " +
              $"crushed={SandFleas.Squashed} left={(squashLeech.Lives() ? squashLeech.PartsKey : "0")}"
            : $"squash: speed={Leech.SquashSpeed:F0} need={cfg.leechSquashSpeed * hero.TopSpeed:F0} crushed={Leech.Squashed}";
    }
}
