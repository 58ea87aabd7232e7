namespace Tarnwel;

/// <summary>
/// Decides which hologram tells a player what to do next: over his head or a mast that takes energy, over the plinth's arm, and
/// over the titan's shaft. A hint goes out for good once he has done it. One object for the whole run follows the current world.
/// </summary>
public sealed partial class SecretHints : Component
{
    /// <summary>Pixels by which a hologram stands above the point that casts it.</summary>
    const float RISE = 24;

    /// <summary>Sorting orders between the thing that casts a hologram and the hologram.</summary>
    const int L_HOLO = 10;

    public static SecretHints I;

    World world;

    /// <summary>World time of the last step, −1 for none.</summary>
    float lastNow = -1;

    public static GameConfig.HintCfg Cfg => GameConfig.I.hints;

    /// <summary>Seconds for which a hint shows when it flashes.</summary>
    static float FlashTime => Math.Max(1, Cfg.flash);

    [OnStart(SceneStart.After)]
    public static void Boot()
    {
        if (I.Lives()) return;
        I = new SceneObject("SecretHints").Add<SecretHints>();
        I.Object.Keep();
    }

    protected override void OnFrame()
    {
        if (World.I.Alive() != world) StartOver(World.I.Alive());
        bool plays = world != null && !BootLoop.Running;
        float now = WorldTime.Now, dt = lastNow < 0 ? 0 : Math.Max(0, now - lastNow);
        lastNow = now;
        if (plays)
        {
            if (!world.BossSeen) world.BossSeen = SeesBoss(side: -1) || SeesBoss(side: 1);
            NoteDone();
        }

        // Without a world every hologram goes out. A lost party has nothing left to do.
        var hinted = plays && Cfg.on >= 0.5f && !world.GameOver ? world : null;
        StepArm(hinted);
        ShowHeads(hinted, dt, story: hinted != null && StepStory(dt));
        StepShaft(hinted, dt);
        UpdateDebugPanel(world);
    }

    /// <summary>
    /// Forgets the old world's holograms. The one over the arm went with the arm's scene; the others are removed here.
    /// </summary>
    void StartOver(World next)
    {
        world = next;
        (arm, armHolo, armCone) = (null, null, null);
        foreach (var head in heads)
            if (head != null) Discard(head.Holo, head.Cone);
        Array.Clear(heads);
        Discard(shaftHolo, shaftCone);
        (redWas, shaftLeft, headLeft, lastNow) = (false, 0, 0, -1);
    }

    static void Discard(HintHolo holo, SpriteRenderer cone = null)
    {
        if (holo.Lives()) holo.Object.Discard();
        if (cone.Lives()) cone.Object.Discard();
    }

    /// <summary>
    /// Finds the point over which a player's holograms and emotes are shown: on his titan, his astronaut or his walker. Returns
    /// false for an empty walker whose pilot isn't out on foot.
    /// </summary>
    /// <param name="band">The sorting order there.</param>
    public static bool Anchor(Protagonist walker, int seat, out Vector2 point, out int band)
    {
        if (TitanField.SeatIn(seat)) (point, band) = (TitanField.I.EyeAt, TitanField.I.BandOf);
        else if (Astronaut.Of(seat).Alive() is { IsActive: true } pilot)
            // In deep snow his picture stands higher than his place, so its offset is added.
            (point, band) = (On(pilot, Astronaut.HoloPoint) + pilot.Picture.Object.LocalPosition, pilot.Picture.Order);
        else
        {
            (point, band) = (On(walker, walker.Kind.Sheet.HoloPoint), walker.Band);
            return !walker.Vacant;
        }
        return true;
    }

    /// <summary>Returns the world place of a point on a body. The point counts from its feet, with x along its facing.</summary>
    static Vector2 On(PlayerBody body, Vector2 point) => body.Pos + new Vector2(point.X * body.Facing, point.Y);

    static HintHolo MakeHolo(SceneObject parent, HintHolo.Kind kind, Vector2 at, int order) =>
        HintHolo.Make(parent, kind, HintHolo.ColorOf(kind), at + new Vector2(0, RISE), order);

    /// <summary>Moves a hologram above the point that casts it, and stretches its cone of light between the two.</summary>
    /// <param name="top">Height above which the hologram may not reach: it then stands lower.</param>
    static void Cast(HintHolo holo, SpriteRenderer cone, Vector2 from, int coneOrder, float top = float.PositiveInfinity)
    {
        float foot = Math.Min(from.Y + RISE, top - HintHolo.REACH);
        holo.Object.Position = new(from.X, foot);
        Beam(cone, holo, from.X, Math.Min(from.Y, foot), foot, coneOrder);
    }

    /// <summary>Places a hologram and its cone over a point. For "top" see <see cref="Cast"/>.</summary>
    static void OverHead(Vector2 point, int band, HintHolo holo, SpriteRenderer cone, float top = float.PositiveInfinity)
    {
        holo.Order(band + L_HOLO);
        Cast(holo, cone, point, band, top);
    }

    static void OverMast(Entity thing, HintHolo holo, SpriteRenderer cone, float top)
    {
        holo.Order(thing.Band + L_HOLO);
        Cast(holo, cone, thing.BeamAnchor(), thing.Band + L_HOLO - 1, top);
    }

    /// <summary>Height of the upper edge of what a player sees: low when two share the screen and have chosen a close view.</summary>
    static float TopOfView(int seat)
    {
        var (middle, half) = World.I.SeenHeights(seat);
        return half > 0 ? MathF.Floor(middle + half) : float.PositiveInfinity;
    }

    /// <summary>Fades a hologram out where it stands, when the thing that cast it is gone.</summary>
    static void FadeOut(HintHolo holo, SpriteRenderer cone)
    {
        holo.Want(false);
        var at = holo.Object.Position;
        if (cone.Lives()) Beam(cone, holo, at.X, at.Y - RISE, at.Y, cone.Order);
    }
}
