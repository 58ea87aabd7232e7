namespace Tarnwel;

// Without a spare body a wreck that is hit lies, its arm torn off. Alone it dies; a partner can pay for its repair.
public partial class Protagonist
{
    /// <summary>Seconds from the hit that lays a lone player's wreck down to its death.</summary>
    const float SOLO_LIE = 2.2f;

    /// <summary>Minimum seconds between two calls for help, whatever the settings say.</summary>
    const float LEAST_FLARE_GAP = 0.5f;

    /// <summary>
    /// Pixels to each side of a repaired wreck without a partner in which a creature keeps it from getting up, and the maximum
    /// seconds for which that goes on.
    /// </summary>
    const float WARY_OF = 500, WARY_TIME = 40;

    /// <summary>The value of <see cref="Lying"/>, which alone sets it.</summary>
    public bool lying;

    /// <summary>The wreck's sorting band before it lay down.</summary>
    int homeBand;

    /// <summary>Seconds until the wreck dies alone; −1 when it doesn't.</summary>
    float soloDieT = -1;

    /// <summary>Seconds until the fallen hero may call for help again. They pass only while he lies.</summary>
    float flareWait;

    /// <summary>Seconds for which creatures have kept the repaired wreck from getting up.</summary>
    float waryT;

    /// <summary>The antenna on the wreck, through which the partner pays for the repair.</summary>
    HeroWreckMast liedMast;

    /// <summary>The fire on the lying wreck, whose holes the repair welds shut; null without one.</summary>
    WreckBurn burn;

    /// <summary>Whether the lying wreck is being repaired.</summary>
    public bool Repairing { get; private set; }

    /// <summary>True once the walker is being removed from the scene: its layers may be gone.</summary>
    bool destroying;

    /// <summary>Whether the walker lies wrecked. It is then drawn in front of buildings, robots and other heroes.</summary>
    public bool Lying
    {
        get => lying;
        private set
        {
            if (lying == value) return;
            lying = value;
            if (value) homeBand = Band;
            if (!destroying) SetBand(value ? BAND_LYING : homeBand);
        }
    }

    /// <summary>Whether nobody is there who could help: the partner lies or is dead for good, or there is none.</summary>
    bool OtherDown => !World.I.Lives() || !World.I.PartnerUp(SeatNo);

    /// <summary>This player in the log: the first or the second.</summary>
    string Who => SeatNo == 1 ? "второй" : "первый";

    /// <summary>Returns the place of the antenna on the hull, from the hero's place.</summary>
    /// <param name="ahead">Pixels by which it stands farther to the hull's front than usual.</param>
    Vector2 LiedMastFoot(int ahead = 0)
    {
        if (!wreckTorso.Lives() || !wreckTorso.Sprite.Lives()) return new(0, 14);
        var at = OnHull(wreckTorso.Sprite, Drawing.WreckMast + new Vector2(ahead, 0));
        return Maths.Round((WalkerParts().TorsoX + wreckShift + at.X) * Facing, wreckY + at.Y);
    }

    /// <summary>
    /// Returns the place on the hull nearest to the usual one at which no other mast keeps the partner's beam away from the
    /// antenna. If there is none, the masts of broken robots and a titan's parts don't count; if none even then, the usual place.
    /// </summary>
    Vector2 ClearMastFoot()
    {
        var length = new Vector2(0, GameConfig.I.beam.liedMast);
        foreach (bool onWrecks in (ReadOnlySpan<bool>)[false, true])
            for (int aside = 0; aside < WalkerParts().TorsoW; aside++)
                foreach (int ahead in (ReadOnlySpan<int>)[aside, -aside])
                    if (LiedMastFoot(ahead) is var foot && World.I.CanLieClear(this, Pos + foot + length, onWrecks)) return foot;
        return LiedMastFoot();
    }

    /// <summary>
    /// Foot of the mast on the hull: mast.X pixels from its rear and mast.Y below its top, or lower where the round hull is
    /// lower.
    /// </summary>
    static Vector2 OnHull(Sprite hull, Vector2 mast)
    {
        var ink = Tex.InkOf(hull);
        int column = Math.Clamp(ink.X + (int)mast.X, ink.X, Math.Max(ink.X, ink.Right - 1)), row = ink.Top - (int)mast.Y;
        if (Tex.Alpha(hull, out int w, out _) is { } alpha)
            while (row > ink.Y && alpha[(row - 1) * w + column] == 0) row--;
        return new Vector2(column, row) - hull.PivotPixels;
    }

    /// <summary>Blows up the wreck, which kills creatures around it, and leaves it lying without its arm.</summary>
    void Lie()
    {
        var w = World.I;
        if (Status == Life.Docking)
        {
            Enter(Life.Crawling);
            KeepGateOpen(BaseGate(w), on: false);
        }
        // The arm that is torn off must be there, even if it has not yet come out of the hull.
        if (wreckCrawlArm.Lives() && !wreckCrawlArm.Enabled)
        {
            armSwap = 1;
            PaintArm(1);
        }
        w.Explode(Pos, nuke: true);
        w.BlastKill(Pos, Boost.blastRadius);
        Lying = true;
        liftT = -1;
        Repairing = false;
        Vx = crawlU = crawlVel = waryT = 0;
        TearArm();
        if (Seat.Two) liedMast = HeroWreckMast.Create(this, ClearMastFoot());
        SetAlight();
        string whose = SeatNo == 1 ? "второго" : "первого";
        Log.Info($"Кооп: развалины {whose} добиты без запасных тел — лежат без руки в x={Maths.RoundInt(X)}");
        GameTrace.Ev("лежит", $"{Who} x={Maths.RoundInt(X)}");
    }

    /// <summary>Sets the lying wreck on fire and scatters what has come off.</summary>
    void SetAlight()
    {
        if (burn.Lives()) burn.Object.Discard();
        burn = WreckBurn.Begin(wreckTorso, () => lostArm, Object.Parent, wreckHead);
        if (!burn.Lives()) return;
        bool arm = lostArm.Lives();
        burn.Scatter(arm ? lostArm.Sprite : null, rest: arm ? ArmRest(lostArmHome, lostArmV) : new(X + 34 * Facing, 0),
            scaleX: arm ? lostArm.Object.Scale.X : 1, flip: arm && lostArm.FlipX, order: arm ? lostArm.Order : 0,
            (int)ARM_GROUND_ROWS, Facing);
    }

    void LieTick(float dt, World w)
    {
        Vx = crawlVel = 0;
        Pose(dt, w);
        flareWait -= dt;
        bool mayCall = Seat.Two && !Halt.WorldPaused;
        if (mayCall && (Ctl.Pressed(GameInput.Command.Action) || Ctl.Pressed(GameInput.Command.Up))) Flare();
        // Whoever joins now comes too late: there is no mast at which he could pay.
        if (soloDieT >= 0)
        {
            soloDieT -= dt;
            if (soloDieT <= 0) DieLying();
            return;
        }
        if (!Repairing && liedMast.Lives() && liedMast.Full) BeginRepair();
        if (Repairing && liftT < 0 && (!burn.Lives() || burn.Welded) && !Wary(dt, w)) CallArm();
        if (lostArm.Lives()) ArmTick(dt);
        // No arm was torn off, so there is none to wait for.
        else if (liftT >= 0) Stand();
    }

    /// <summary>
    /// Whether the repaired wreck still plays dead until the creatures around it have gone by. Their next hit would end the party
    /// if no partner is there to help again.
    /// </summary>
    bool Wary(float dt, World w)
    {
        if (Seat.Two || waryT >= WARY_TIME) return false;
        waryT += dt;
        foreach (var enemy in w.Enemies)
            if (enemy.Lives() && Math.Abs(enemy.X - X) < WARY_OF) return true;
        return false;
    }

    void BeginRepair()
    {
        liedMast.Object.Discard();
        liedMast = null;
        Repairing = true;
        if (burn.Lives()) burn.Repair();
        Log.Info("Кооп: лежачего поднимают — заварка пробоин");
    }

    /// <summary>
    /// Begins the repair when the line to a partner who isn't down himself breaks. He pays what is still owed or, if he has less,
    /// all that he has: nobody could pay after him.
    /// </summary>
    public void RepairAtParting(Protagonist partner)
    {
        if (!lying || Repairing || OtherDown || !liedMast.Lives()) return;
        partner.Energy -= Math.Min(partner.Energy, liedMast.Owed);
        BeginRepair();
    }

    /// <summary>Shoots a flare, with which a lying wreck calls for help.</summary>
    public void Flare()
    {
        if (!lying || Repairing || flareWait > 0 || !wreckTorso.Lives()) return;
        flareWait = Math.Max(GameConfig.I.coop.flareCooldown, LEAST_FLARE_GAP);
        var foot = liedMast.Alive()?.AntennaFoot() ?? LiedMastFoot();
        SosFlare.Launch(Pos + foot + new Vector2(0, 2), SeatNo, wreckTorso.Order + 8);
    }

    /// <summary>Lets the repaired wreck crawl on.</summary>
    void Stand()
    {
        RemoveArm();
        Repairing = false;
        liftT = -1;
        burn = null;
        Lying = false;
        RestHand();
        Log.Info("Кооп: развалины снова ползут");
        // The achievement is the partner's. Once he has left, the player whom he saved would get it.
        if (Seat.Two) Achievements.Grant("save_partner", 1 - SeatNo);
    }

    /// <summary>Lets a lying wreck die.</summary>
    public void DieLying()
    {
        if (!lying) return;
        bool burns = burn.Lives();
        if (burns)
        {
            burn.Die(wreckHead.Enabled ? wreckHead : null, wreckHatch.Enabled ? wreckHatch : null);
            lostArm = null;
        }
        else RemoveArm();
        burn = null;
        // A wreck without fire stays to be seen, until DeadTick lets it go out in a flash.
        if (burns) HideWreck();
        EndLying();
        Enter(Life.Dead);
        // The death has played when lifeT reaches DEATH_PAUSE: here after DEATH_TIME seconds, when the wreck has burnt out.
        lifeT = DEATH_PAUSE - WreckBurn.DEATH_TIME;
        soloDieT = -1;
        LosePlanks();
        GameTrace.Ev("гибель лежачего", $"{Who} x={Maths.RoundInt(X)}");
    }

    void ClearLying()
    {
        if (burn.Lives()) burn.Object.Discard();
        burn = null;
        RemoveArm();
        soloDieT = -1;
        EndLying();
    }

    /// <summary>Ends the repair, and takes away the mast at which the partner pays for it.</summary>
    void EndLying()
    {
        if (liedMast.Lives()) liedMast.Object.Discard();
        liedMast = null;
        Repairing = false;
        liftT = -1;
        Lying = false;
    }

    protected override void OnGone()
    {
        destroying = true;
        ClearLying();
        CrumbleScrap();
        LetGateShut();
        base.OnGone();
    }
}
