namespace Tarnwel;

// The belt's parts, and the pad lights that tell whether the drone is at home.
public partial class Conveyor
{
    /// <summary>Size of the whole picture in pixels.</summary>
    const float W = LENGTH, H = 54;

    /// <summary>Frames per second of the tower's and of the head's wheels.</summary>
    const float TOWER_FPS = 4, HEAD_FPS = 5;

    /// <summary>Pixels above the ground at which a plate is drawn, and the ore on it.</summary>
    const float PLATE_Y = 18, ORE_Y = 17;

    /// <summary>Sorting orders within the belt's band: ore is drawn behind the belt, plates and head in front of it.</summary>
    const int L_ORE = 1, L_PLATE = 6, L_HEAD = 9;

    /// <summary>Seconds in which the pad lights change their colour.</summary>
    const float PAD_HUE_TIME = 0.6f;

    /// <summary>Radius in pixels and opacity of a pad light's glow.</summary>
    const float PAD_GLOW_R = 5, PAD_GLOW_A = 0.35f;

    /// <summary>Alpha from which a pixel of the lights' picture counts as lit.</summary>
    const byte LIT = 150;

    /// <summary>Where each part lies in the whole picture, from its upper left corner.</summary>
    static readonly Rect BELT = new(20, 30, 148, 24), TOWER = new(0, 2, 46, 52), HEAD = new(140, 14, 28, 28);
    static readonly Color PAD_GREEN = new(0.42f, 1, 0.5f), PAD_RED = new(1, 0.26f, 0.2f);

    SpriteRenderer tower, towerLights, head;
    Sprite[] beltF, towerF, towerLightsF, headF, plateEmptyF, plateFullF, plateComeF, chunkF;
    readonly SpriteRenderer[] plates = new SpriteRenderer[LAST + 1], ores = new SpriteRenderer[LAST + 1];
    LightCore.Lamps towerLamps;

    /// <summary>The lit pixels of each picture of the lights, and how strong they are.</summary>
    (Vector2 At, float Strength)[][] lightDots;

    /// <summary>Seconds that the wheels have turned, and how green the pad's lights are, 0 (red) to 1.</summary>
    float gearT, padGreen = 1;

    public void Init(float x, int band)
    {
        X = x;
        SetBand(band);
        (beltF, towerF, towerLightsF, headF) =
            (Tex.Frames("conv_belt"), Tex.Frames("conv_tower"), Tex.Frames("conv_tower_lights"), Tex.Frames("conv_head"));
        (plateEmptyF, plateFullF, plateComeF, chunkF) =
            (Tex.Frames("ore_plate"), Tex.Frames("ore_plate_full"), Tex.Frames("ore_plate_come"), Tex.Frames("ore_chunk"));
        MakeSprite(beltF, band + L_MAIN).Object.LocalPosition = Foot(BELT);
        tower = Part(towerF, band + L_GEAR, Foot(TOWER));
        towerLights = Part(towerLightsF, band + L_LIGHT, Foot(TOWER));
        towerLights.Material = World.UnlitMaterial;
        towerLamps = LightCore.Attach(towerLights, offset: 0, "conv_tower_lights");
        lightDots = [.. towerLightsF.Select(DotsOf)];
        LightCore.Flood(Object, new(0, 50), angle: 180, width: 70, range: 90, new(0.9f, 0.95f, 1), power: 0.7f);
        head = Part(headF, band + L_HEAD, Foot(HEAD));
        for (int i = 0; i <= LAST; i++)
        {
            ores[i] = Part(chunkF, band + L_ORE, default);
            plates[i] = Part(plateEmptyF, band + L_PLATE, default);
        }
        arm = new SceneObject("Arm", Object).Add<FactoryArm>();
        arm.Init(this, band);
        DrawSlots();
    }

    /// <summary>Returns the middle of a part's lower edge, above the ground.</summary>
    static Vector2 Foot(Rect box) => new(box.X + box.W / 2, H - (box.Y + box.H));

    SpriteRenderer Part(Sprite[] sheet, int order, Vector2 at) =>
        Object.AddSprite("part", World.LitMaterial, order, At(sheet, 0), at);

    static (Vector2, float)[] DotsOf(Sprite frame)
    {
        var px = Tex.Pixels(frame, out int w, out _) ?? [];
        var dots = new List<(Vector2, float)>();
        for (int i = 0; i < px.Length; i++)
            if (px[i].A >= LIT) dots.Add((new(i % w - w / 2f + 0.5f, i / w + 0.5f), px[i].A / 255f));
        return [.. dots];
    }

    /// <summary>Returns frame i of a sheet, which starts again at its end.</summary>
    static Sprite At(Sprite[] sheet, int i) => sheet.Length > 0 ? sheet[i % sheet.Length] : null;

    void Animate(float dt)
    {
        gearT += dt;
        int turn = (int)(gearT * TOWER_FPS);
        Spr.Sprite = At(beltF, (int)off);
        tower.Sprite = At(towerF, turn);
        head.Sprite = At(headF, (int)(gearT * HEAD_FPS));
        if (towerLightsF.Length == 0) return;
        int lights = (towerF.Length > 0 ? turn % towerF.Length : 0) % towerLightsF.Length;
        towerLights.Sprite = towerLightsF[lights];
        DrawPadLights(lightDots[lights], dt);
    }

    /// <summary>Draws the pad's lights: green while the drone rests or there is none, red while it is away.</summary>
    void DrawPadLights((Vector2 At, float Strength)[] dots, float dt)
    {
        bool home = World.I.Alive()?.Drone.Alive() is null or { OnPad: true };
        padGreen = Maths.Toward(padGreen, home ? 1 : 0, dt / PAD_HUE_TIME);
        var color = Color.Lerp(PAD_RED, PAD_GREEN, Ease.Smooth(padGreen));
        towerLights.Color = color;
        if (towerLamps != null) towerLamps.Hue = color;
        if (!towerLights.Enabled || P == null) return;
        foreach (var (at, strength) in dots)
            P.Glow(towerLights.Object.Position + at, PAD_GLOW_R, color.WithAlpha(strength * PAD_GLOW_A), towerLights.Order + 1);
    }

    void DrawSlots()
    {
        for (int i = 0; i <= LAST; i++)
        {
            if (!plates[i].Lives()) continue;
            plates[i].Object.LocalPosition = new(SLOT_X[i] + off, PLATE_Y);
            ores[i].Object.LocalPosition = new(SLOT_X[i] + off, ORE_Y);
            ores[i].Enabled = loaded[i];
            plates[i].Sprite = i == 0 && comeT > 0 ? Coming() : At(loaded[i] ? plateFullF : plateEmptyF, 0);
        }
    }

    /// <summary>Returns the picture of a new plate on its way into the first place.</summary>
    Sprite Coming()
    {
        int n = plateComeF.Length;
        return n == 0 ? null : plateComeF[Math.Clamp((int)((1 - Math.Min(comeT / COME_TIME, 1)) * n), 0, n - 1)];
    }
}
