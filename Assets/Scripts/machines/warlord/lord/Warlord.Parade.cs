namespace Tarnwel;

// The parade after a boss has fallen: the warlord stands to attention by the wall and waits for a player. The gunners of his side
// that are in no squad stand in rows inside the wall.
public partial class Warlord
{
    /// <summary>
    /// What he does until he salutes: he comes to attention, marches on the spot if no player is near yet, and stands frozen.
    /// </summary>
    enum ParadeStep { Coming, MarkingTime, Frozen }

    /// <summary>Frames per second of standing to attention, marching on the spot, saluting, and relaxing.</summary>
    const float ATTEND_FPS = 14, MARCH_FPS = 20, SALUTE_FPS = 16, RELAX_FPS = 18;

    /// <summary>Seconds that he stands frozen before he salutes.</summary>
    const float FREEZE = 0.5f;

    /// <summary>Frame of the salute in which his heels click and the fireworks begin.</summary>
    const int HOP_FRAME = 8;

    /// <summary>Pixels from the wall to the first gunner.</summary>
    const float LINE_FIRST = 22;

    /// <summary>Seconds after which the rows are counted again.</summary>
    const float LINE_EVERY = 0.5f;

    /// <summary>Pixels within which he doesn't turn to a player.</summary>
    const float UNDERFOOT = 2;

    /// <summary>The gunners in the order of their places.</summary>
    readonly List<Robot> line = [];
    ParadeStep attendPhase;

    /// <summary>freezeT: seconds that he has stood frozen. lineT: seconds until the rows are counted again.</summary>
    float freezeT, lineT;

    /// <summary>True once his heels have clicked.</summary>
    bool hopped;

    /// <summary>
    /// True while a victory is still to be celebrated; also in the moment of the victory, before he has noticed it, since the
    /// party may be saved just then.
    /// </summary>
    public bool ParadePending { get => field || BossFell; private set; }

    /// <summary>True while the gunners are to stand in their rows.</summary>
    public bool LineActive => mode is Mode.Attend or Mode.Salute;

    /// <summary>
    /// Gets a gunner's place in the parade and the side that he faces; returns false if he has none, as when the wall has fallen.
    /// Every other row is shifted by half a gap.
    /// </summary>
    public static bool LineSpot(Robot r, out float x, out int face)
    {
        (x, face) = (0, 1);
        if (Of(r.Side) is not { LineActive: true } lord || lord.line.IndexOf(r) is not (>= 0 and var place)) return false;
        if (World.I.OuterWallX(lord.Side) is not (> 0 and var wall)) return false;
        var (row, file) = Math.DivRem(place, Math.Max(2, Maths.RoundInt(Cfg.saluteRow)));
        float inside = LINE_FIRST + Math.Max(1, Cfg.saluteGap) * (file + row % 2 / 2f);
        (x, face) = ((wall - inside) * lord.Side, lord.Face);
        return true;
    }

    /// <summary>Lists the gunners of the parade. Those that are drawn in front take the first row.</summary>
    void RefreshLine(float dt, World w)
    {
        lineT -= dt;
        if (lineT > 0 && line.Count > 0) return;
        lineT = LINE_EVERY;
        line.Clear();
        foreach (var r in w.Robots)
        {
            if (!Free(r) || r.Hp <= 0) continue;
            int place = line.Count;
            while (place > 0 && line[place - 1].Band < r.Band) place--;
            line.Insert(place, r);
        }
    }

    /// <summary>Marks time until a player comes, then freezes, and salutes.</summary>
    void Attend(float dt, World w)
    {
        var player = w.PlayerNear(X).Alive();
        if (player != null && Math.Abs(player.X - X) > UNDERFOOT) Face = Maths.Side(player.X - X);

        // A player counts as near wherever he is inside the wall, so of two it is the one farther inside who matters.
        var innermost = w.PlayerNear(Side > 0 ? World.WorldLo : World.WorldHi).Alive();
        bool near = innermost != null && (innermost.X - X) * Side <= Cfg.saluteMeet;
        if (attendPhase == ParadeStep.MarkingTime) MarkTime(dt, near);
        else if (attendPhase == ParadeStep.Coming && Advance(dt, ATTEND_FPS)) return;
        else if (!near)
        {
            Strip(sMarch, WarlordData.RimMarch);
            attendPhase = ParadeStep.MarkingTime;
        }
        else if (attendPhase == ParadeStep.Coming) Freeze();
        else if ((freezeT += dt) >= FREEZE)
        {
            Begin(Mode.Salute);
            Note("игрок подошёл — замер, честь");
        }
    }

    /// <summary>Marches on the spot, and freezes at the end of a step if a player is near.</summary>
    void MarkTime(float dt, bool near)
    {
        // Steps are compared, not frames: on a slow machine the first frame of a step may never be shown.
        int step = Fi / WarlordData.MarchStep;
        Advance(dt, MARCH_FPS, loop: true);
        if (near && Fi / WarlordData.MarchStep != step) Freeze();
    }

    void Freeze()
    {
        Strip(sAttend, rimAttend);
        (ft, attendPhase, freezeT) = (strip.Length - ALMOST, ParadeStep.Frozen, 0);
    }

    void Salute(float dt)
    {
        Advance(dt, SALUTE_FPS);
        if (!hopped && Fi >= HOP_FRAME)
        {
            hopped = true;
            Sfx.At("warlord_salute", X);
            ScheduleShow();
        }
        if (!hopped || RunShow(dt)) return;
        ParadePending = false;
        Note("салют окончен — «вольно»");
        BeginRelax();
    }

    /// <summary>Plays the salute and the attention backwards from the frame that is shown.</summary>
    void BeginRelax() => (ft, mode, reverse) = (strip.Length - 1 - Fi, Mode.Relax, true);

    void Relax(float dt)
    {
        if (Advance(dt, RELAX_FPS)) return;
        if (strip == sHand) Strip(sAttend, rimAttend);
        else Begin(Mode.Stand);
    }
}
