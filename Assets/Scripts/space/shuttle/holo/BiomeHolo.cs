namespace Tarnwel;

/// <summary>
/// The hologram on which the players pick where to land: a globe with a sector for each biome, the chosen one on top.
/// </summary>
[NotSaved("голограмма: поднятая партия стоит на палубе у челнока и открывает её заново")]
public sealed partial class BiomeHolo
{
    /// <summary>Seconds in which the light cones grow, the globe unfolds, both fold up, and the view moves in.</summary>
    const float CONE_T = 0.67f, UNFOLD_T = 1.33f, FOLD_T = 1, ZOOM_T = 0.8f;

    /// <summary>Seconds from the start of the unfolding to the ring's appearance.</summary>
    const float RING_DELAY = 1;

    /// <summary>
    /// Seconds from the globe's rest until the chosen sector pops out, in which the sector rises, and in which it sinks back.
    /// </summary>
    const float POP_DELAY = 0.17f, POP_IN = 0.5f, POP_OUT = 0.25f;

    /// <summary>Stiffness and damping of the spring that turns the globe.</summary>
    const float STIFF = 260, DAMP = 26;

    /// <summary>Longest step in seconds in which that spring is computed. In long steps it would swing ever wider.</summary>
    const float SPRING_STEP = 1 / 240f;

    /// <summary>Whether the hologram should show.</summary>
    public bool Want;

    /// <summary>Brightness of the globe's flash once the launch can't be stopped any more; 0 before.</summary>
    public float Flash;

    readonly ShuttleBay bay;

    /// <summary>The biomes on the globe; null until it has opened.</summary>
    BiomeCard[] cards;

    /// <summary>Index of the chosen biome. It counts on past the last one, so that the globe never turns the long way.</summary>
    int target;

    /// <summary>How far the globe is turned, and how fast it turns, in sectors and sectors per second.</summary>
    float ang, vel;

    /// <summary>How far the light cones have grown, and how far the globe has unfolded, 0 to 1.</summary>
    float cone, unfold;

    /// <summary>
    /// How far the chosen sector has popped out, and how far the view has moved in, 0 to 1. The first also grows while the globe
    /// unfolds, but shows only once that is whole.
    /// </summary>
    float popK, zoomPin;

    /// <summary>Seconds for which the globe has rested, and since the hologram was made.</summary>
    float still, t;

    /// <summary>What <see cref="Want"/> was in the last tick, and whether the sector's popping has been heard.</summary>
    bool wanted, popHeard;

    /// <summary>The biome that the orbital platform hangs above.</summary>
    public static BiomeCard Above => Biomes.ByKey(World.I.Alive()?.NextBiome) ?? Biomes.Current;

    /// <summary>Index of <see cref="Above"/> among the biomes; <see cref="PlanetGlobe.Home"/> is the loaded one's.</summary>
    public int Home { get; private set; }

    /// <summary>Whether the hologram stands whole.</summary>
    public bool Ready => Want && unfold >= 1;

    /// <summary>Whether the launch ring may show.</summary>
    public bool RingUp => Want && cone >= 1 && unfold * UNFOLD_T >= RING_DELAY;

    /// <summary>Whether nothing is left of the hologram.</summary>
    public bool Gone => cone <= 0 && unfold <= 0;

    public BiomeCard Selected => cards?[Selection];

    /// <summary>Whether the choice is the biome that the platform hangs above already.</summary>
    public bool SelectedHome => cards != null && Selection == Home;

    /// <summary>Index of the chosen biome.</summary>
    int Selection => Maths.Repeat(target, cards.Length);

    /// <summary>Turns the globe by d sectors.</summary>
    public void Step(int d)
    {
        if (!Ready || d == 0) return;
        target += d;
        Sound("holo_turn");
    }

    public void Tick(float dt)
    {
        t += dt;
        if (Want && Gone) Open();
        else if (!Want && wanted && !Gone) Sound("holo_close");
        wanted = Want;
        cone = Maths.Toward(cone, Want ? 1 : 0, dt / (Want ? CONE_T : FOLD_T));
        if (!Want || cone >= 1) unfold = Maths.Toward(unfold, Want ? 1 : 0, dt / (Want ? UNFOLD_T : FOLD_T));
        PinView(dt);
        Turn(dt);
        if (!Gone && !App.Batch) RefreshAir(dt);
        Draw();
    }

    void Open()
    {
        cards = Biomes.All;
        Home = Math.Max(Array.IndexOf(cards, Above), 0);
        (target, ang, vel, still, popK, airPaintT) = (Home, Home, 0, 0, 0, AIR_REPAINT);
        PlanetGlobe.Refresh();
        GlobeSurface.SeedAhead();
        Sound("holo_open");
    }

    /// <summary>
    /// Zooms the views of those on the platform to the hologram, and keeps them so while the lift is down with the pod. The
    /// players' own view scale comes back while the pod falls.
    /// </summary>
    public void PinView(float dt)
    {
        zoomPin = Maths.Toward(zoomPin, Want || !Gone ? 1 : 0, dt / ZOOM_T);
        float weight = Math.Max(Ease.Smooth(zoomPin), bay.PodGone ? 0 : bay.LowK * (1 - Ease.Smooth(bay.Fallen)));
        ZoomCore.Pin(weight, 1 / Math.Max(GameConfig.I.space.holoViewScale, 0.1f));
    }

    /// <summary>Turns the globe to the choice, and pops its sector out once it rests.</summary>
    void Turn(float dt)
    {
        int steps = Maths.CeilInt(dt / SPRING_STEP);
        for (int i = 0; i < steps; i++)
        {
            vel += dt / steps * ((target - ang) * STIFF - vel * DAMP);
            ang += dt / steps * vel;
        }
        still = Math.Abs(target - ang) < 0.04f && Math.Abs(vel) < 0.4f ? still + dt : 0;
        bool settled = still > POP_DELAY;
        if (Ready && settled && !popHeard) Sound("holo_pop");
        popHeard = Ready && settled;
        popK = Maths.Clamp01(popK + (settled ? dt / POP_IN : -dt / POP_OUT));
    }

    void Sound(string clip) => Sfx.At(clip, bay.PodX, Top);
}
