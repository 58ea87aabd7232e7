namespace Tarnwel;

// The titan's end: its blast begins, and at the boom the body falls into its parts.
public partial class TitanField
{
    const int BLAST_ORDER = ORDER + 40;

    /// <summary>The height from which the parts fly, in pixels.</summary>
    internal const float SCATTER_Y = 122;

    /// <summary>Seconds until the titan dies, counted down while a pilot sits in it; NaN for never.</summary>
    [Party] public static float DieIn = float.NaN;

    /// <summary>Breaks the titan once the seconds in DieIn are over; returns true when it does.</summary>
    bool DiesByKey(float dt)
    {
        if (float.IsNaN(DieIn) || !swap.InTitan || (DieIn -= dt) > 0) return false;
        DieIn = float.NaN;
        Log.Info("Ключ --titandie: у Титана кончилась прочность");
        Hit(Hp);
        return true;
    }

    /// <summary>Begins the blast. Until its boom, when Wreck is called, the titan still stands.</summary>
    void Die()
    {
        // A pilot who is still on his way in or out can run at once, instead of hanging there until the boom.
        if (!Pilot) swap.Vacate();
        TitanBlast.Begin(w, rig, BLAST_ORDER, Wreck, onDone: null);
    }

    void Dying(float dt)
    {
        rig.LightsOn = Pilot;
        ShowDamage(dt);
        FollowCam(dt, TitanBlast.Current.X);
        Zoom();

        // Keeps the dark eye of an empty titan in place on its head.
        swap.Follow();
    }

    /// <summary>Breaks the titan into its parts. A pilot inside flies off in its head, and climbs out of that on foot.</summary>
    void Wreck()
    {
        float x = X;
        bool pilot = Pilot;
        ReportWreck(Maths.RoundInt(x), pilot);
        var walker = swap.Walker.Alive() ?? w.hero;
        if (pilot) walker.RebuildAtOnce();
        var (walkerX, walkerFace) = (walker.X, walker.Facing);
        if (SelfTest) Fail("Титан разбит");
        // Eject hides the rig, too.
        if (pilot) rig.SetVisible(false);
        else swap.Eject();
        w.ClearViewTarget(this);
        Burst(x);

        // The head flies towards home; from home itself, towards the walker.
        int headDir = Maths.Side(Math.Abs(w.HomeX - x) > 1 ? w.HomeX - x : walkerX - x);
        var head = TitanWreckPart.Scatter(w, x, headDir, SCATTER_Y);
        if (pilot) AstroEscape.Begin(w, head, walkerX, walkerFace, PilotSeat);
        GiveUpRig();
        TitanWreckCam.Start(w, x, pilot ? PilotSeat : TitanWreckCam.NOBODY);
        swap.Retire();
        if (I == this) I = null;
        Object.Discard();
    }

    void ReportWreck(int x, bool pilot)
    {
        if (w.StatsHere && !StandOpen) GameStats.Mark(pilot ? "titan_lost_hero" : "titan_lost_empty");
        Log.Info($"Титан разбит в x={x}{(pilot ? ", пилот выбирается космонавтом" : "")}");
        GameTrace.Ev(TRACE, $"разбит в x={x}{(pilot ? ", пилот в голове" : "")}, шагоход: {w.hero.Status}");
    }

    /// <summary>Throws sparks and smoke where the hull was, and dust where it stood.</summary>
    void Burst(float x)
    {
        const int BURSTS = 14, DUSTS = 8;
        const float DUST_REACH = 100;
        w.Shake(amp: 6, time: 0.7f, x, swell: false);
        for (int i = 0; i < BURSTS; i++)
        {
            var at = new Vector2(x + Vary(-BODY_HALF, BODY_HALF), Vary(4, HIT_UP));
            if (i % 3 == 0) w.Sparks(at);
            else w.MachinePuff(at, big: i % 2 == 1);
        }
        for (int i = 0; i < DUSTS; i++) w.DragDust(new(x + Vary(-DUST_REACH, DUST_REACH), 1), SharedRandom.Side, strength: 1);
    }

    /// <summary>Gives the body back to the shaft, which then waits for the parts again.</summary>
    void GiveUpRig()
    {
        (rig.LightsOn, rig.Hurry) = (false, 1);
        rig.Disarm();
        if (TitanShaft.I.Lives() && TitanShaft.I.Owns(rig)) TitanShaft.I.Wrecked();
        else rig.Object.Discard();
    }
}
