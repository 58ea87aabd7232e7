namespace Tarnwel;

// The crane's pictures: two telescopic rails, the beam that climbs them with its cab, and the tackle below.
public partial class DepotCrane
{
    /// <summary>Sections of a rail.</summary>
    const int SECTIONS = 3;

    /// <summary>Height of a rail's section in pixels.</summary>
    const float SEC = 54;

    /// <summary>Pixels from the crane's middle to each rail.</summary>
    const float RAIL_X = 71.5f;

    /// <summary>Heights of the beam: where it starts, where it works, and where it ends.</summary>
    const float BEAM_FROM = -20, BEAM_Y = 146, BEAM_GONE = -30;

    /// <summary>Pixels from the beam's middle to the spinning governors on top of it, sideways and upwards.</summary>
    const float GOV_DX = 65.5f, CARRIAGE_TOP = 17;

    /// <summary>Pixels from the beam down to its cab.</summary>
    const float CAB_BELOW = 20;

    /// <summary>Pixels from the cab's foot to its drums, sideways and upwards.</summary>
    const float DRUM_DX = 15, DRUM_Y = 9;

    /// <summary>Pixels from the spreader up to the cab while it rests, and down to the load's foot while it carries.</summary>
    const float SPREAD_REST = 19, SPREAD_ABOVE = 108;

    /// <summary>Height in pixels of the cradle that the load stands on.</summary>
    const float CRADLE_TOP = 6;

    /// <summary>Seconds from one section to the next, and of a section's move, while the rails come out.</summary>
    const float RAIL_STEP = 0.38f, RAIL_RISE = 0.45f;

    /// <summary>Seconds by which the right rail follows the left one as they come out; half of it as they go in.</summary>
    const float RAIL_LAG = 0.22f;

    /// <summary>Seconds from one section to the next, and of a section's move, while the rails go in.</summary>
    const float RETRACT_STEP = 0.3f, RETRACT = 0.35f;

    /// <summary>Shares of the way by which rails and beam overshoot.</summary>
    const float RAIL_OVER = 0.07f, BEAM_OVER = 0.03f;

    /// <summary>Second from which the rails' caps turn.</summary>
    const float T_CAPS = 0.8f;

    /// <summary>Frames per second of the moving caps, beam, governors and drums.</summary>
    const float CAP_FPS = 24, BEAM_FPS = 16, GOV_FPS = 20, DRUM_FPS = 14;

    /// <summary>For both sides, left first, the sections from the lowest up.</summary>
    readonly SpriteRenderer[,] rails = new SpriteRenderer[2, SECTIONS];

    /// <summary>For both sides, left first.</summary>
    readonly SpriteRenderer[] caps = new SpriteRenderer[2], govs = new SpriteRenderer[2], drums = new SpriteRenderer[2];
    SceneObject gantry;
    SpriteRenderer beam, cab, spreader, cradle;

    /// <summary>Frames of the rails' caps, the beam, the governors and the drums.</summary>
    Sprite[] capF, beamF, govF, drumF;

    /// <summary>Sorting orders behind the load and in front of it.</summary>
    int back, front;

    /// <summary>Heights of the beam, the cab below it and the spreader that grips the load, in pixels.</summary>
    float beamY, cabY, spreadY;

    /// <summary>Sorting order of the beam: in front while it works, behind the hoisted load once it sinks.</summary>
    int BeamOrder => t >= T_DOWN0 ? back : front;
    bool BeamMoves => During(T_BEAM0, T_BEAM1) || During(T_DOWN0, T_RET0);


    /// <summary>Whether the drums wind rope. They stop when the hoist is in trouble.</summary>
    bool Winding => During(T_DROP0, T_UP1) && !Angry && !During(T_HOIST1, T_FREE);

    /// <summary>Whether the governors on the beam spin: while it moves, and while the hoist works without trouble.</summary>
    bool Spinning => BeamMoves || During(T_DROP0, T_UP1) && !Angry;

    public void SetOrder(int order)
    {
        (back, front, cradle.Order) = (order - 2, order + 1, order - 1);
        foreach (var rail in rails) rail.Order = back;
        foreach (var cap in caps) cap.Order = back;
    }

    void Build()
    {
        gantry = new("gantry", Object) { Active = false };
        (capF, beamF) = (Tex.Frames("depot_crane_cap"), Tex.Frames("depot_crane_beam"));
        (govF, drumF) = (Tex.Frames("depot_crane_gov"), Tex.Frames("depot_crane_drum"));
        for (int i = 0; i < 2; i++)
        {
            // Each section slides out of the one below it. The lower one hides it, and so is made later.
            for (int s = SECTIONS - 1; s >= 0; s--)
                rails[i, s] = Part("rail", Tex.Pick(Tex.Frames("depot_crane_rail"), s), flipped: i == 1);
            caps[i] = Part("cap", sprite: null, flipped: i == 1);
        }
        (beam, cab) = (Part("beam", null), Part("cab", Tex.One("depot_crane_cab")));
        for (int i = 0; i < 2; i++)
            (govs[i], drums[i]) = (Part("gov", sprite: null, flipped: i == 1), Part("drum", sprite: null, flipped: i == 1));
        (spreader, cradle) = (Part("spreader", Tex.One("depot_crane_spreader")), Part("cradle", Tex.One("depot_crane_cradle")));
    }

    SpriteRenderer Part(string name, Sprite sprite, bool flipped = false)
    {
        var part = gantry.AddSprite(name, World.LitMaterial, sprite: sprite);
        part.FlipX = flipped;
        return part;
    }

    /// <summary>Rises from 0 to 1 + over, and settles at 1.</summary>
    static float Overshoot(float u, float over) =>
        u < 0.7f ? (1 + over) * Ease.OutCubic(u / 0.7f) : 1 + over - over * Ease.Smooth((u - 0.7f) / 0.3f);

    /// <summary>Returns the current frame of a part that turns without end.</summary>
    /// <param name="resting">Number of the sheet's frames that show the part at rest, and aren't in the loop.</param>
    int Turning(float fps, Sprite[] frames, int resting = 0) => (int)(t * fps) % Math.Max(frames.Length - resting, 1);

    static void Put(SpriteRenderer part, float x, float y, int order) =>
        (part.Object.LocalPosition, part.Order) = (new(x, y), order);

    void MoveRails()
    {
        for (int i = 0; i < 2; i++)
        {
            float x = (2 * i - 1) * RAIL_X, y = -SEC;
            for (int s = 0; s < SECTIONS; s++)
            {
                float outAt = RAIL_STEP * s + RAIL_LAG * i, inAt = T_RET0 + RAIL_LAG * i / 2 + RETRACT_STEP * (SECTIONS - 1 - s);
                y += SEC * (t < T_RET0 ? Overshoot((t - outAt) / RAIL_RISE, RAIL_OVER) : 1 - Ease.Smooth((t - inAt) / RETRACT));
                Put(rails[i, s], x, y, back);
                ThrowSoil(x, outAt, "depot_crane_rail_out", DIG_OUT);
                ThrowSoil(x, inAt, "depot_crane_rail_in", DIG_IN);
                if (s > 0) FlashLatch(new(x, y), outAt + LATCH_AFTER);
            }
            Put(caps[i], x, y + SEC, back);
            caps[i].Sprite = Tex.Pick(capF, During(T_CAPS, T_RET0) ? Turning(CAP_FPS, capF, resting: 1) : capF.Length - 1);
        }
    }

    void MoveBeam()
    {
        beamY = t < T_DOWN0
            ? Maths.LerpUnclamped(BEAM_FROM, BEAM_Y, Overshoot((t - T_BEAM0) / (T_BEAM1 - T_BEAM0), BEAM_OVER))
            : Maths.Smooth(BEAM_Y, BEAM_GONE, Maths.Share(T_DOWN0, T_RET0, t));
        cabY = beamY - CAB_BELOW - (mode is Mode.Slip or Mode.Kick ? 1 : 0);
        Put(beam, 0, beamY, BeamOrder);
        Put(cab, 0, cabY, BeamOrder + 1);
        beam.Sprite = Tex.Pick(beamF, BeamMoves ? Turning(BEAM_FPS, beamF) : 0);
        for (int i = 0; i < 2; i++)
        {
            Put(govs[i], (2 * i - 1) * GOV_DX, beamY + CARRIAGE_TOP, BeamOrder);
            Put(drums[i], (2 * i - 1) * DRUM_DX, cabY + DRUM_Y, BeamOrder + 1);
            govs[i].Sprite = Tex.Pick(govF, Spinning ? 1 + Turning(GOV_FPS, govF, resting: 1) : 0);
            drums[i].Sprite = Tex.Pick(drumF, Winding ? Turning(DRUM_FPS, drumF) : 0);
        }
        if (BeamMoves) Sfx.Hold(this, "depot_crane_beam_climb", Pos.X);
        if (Spinning) Sfx.Hold(this, "depot_crane_gov", Pos.X);
        if (Winding) Sfx.Hold(this, "depot_crane_winch", Pos.X);
        if (Crossed(T_BEAM1)) Sfx.At("depot_crane_beam_lock", Pos.X);
    }

    void MoveTackle()
    {
        float down = t < T_FREE ? Maths.Share(T_DROP0, T_HOIST0, t) : 1 - Maths.Share(T_FREE, T_UP1, t);
        spreadY = Maths.Smooth(cabY - SPREAD_REST, LoadY + SPREAD_ABOVE, down);
        Put(spreader, 0, spreadY, BeamOrder + 1);
        cradle.Object.LocalPosition = new(0, LoadY - CRADLE_TOP);
    }
}
