namespace Tarnwel;

// The rods. If the bank is to react tonight, they go down before dusk, heat the water until morning, and come up steaming.
public sealed partial class Reactor
{
    /// <summary>Frames per second of the screen, the water and the winch.</summary>
    const float SCREEN_FPS = 3, WATER_FPS = 6, MECH_FPS = 11;

    /// <summary>Seconds in which the winch reaches its speed, and stops.</summary>
    const float MECH_EASE = 0.5f;

    /// <summary>Seconds in which the rods go all the way down or up.</summary>
    const float ROD_TRAVEL = 5;

    /// <summary>Seconds before dusk at which the rods start down.</summary>
    const float LOWER_LEAD = 7;

    /// <summary>Seconds in which the hottest rods cool.</summary>
    const float COOL_TIME = 40;

    /// <summary>Opacity of the hottest rods' glow.</summary>
    const float ROD_GLOW = 0.9f;

    /// <summary>Heat, from 0 to 1, above which the rods glow.</summary>
    const float ROD_GLOW_FROM = 0.1f;

    /// <summary>Greatest opacity of the glowing water.</summary>
    const float WATER_ALPHA = 0.85f;

    /// <summary>Share of the night in which the water grows bright.</summary>
    const float WATER_RAMP = 0.15f;

    /// <summary>Seconds in which the water's glow can appear or go.</summary>
    const float WATER_FADE = 3;

    /// <summary>Power of the light that the water throws.</summary>
    const float WATER_LIGHT_POWER = 1.1f;

    /// <summary>Bubbles per second at full heat.</summary>
    const float BUBBLE_RATE = 7;

    /// <summary>Pixels per second at which a bubble rises: least and most.</summary>
    const float BUBBLE_UP_MIN = 8, BUBBLE_UP_MAX = 16;

    /// <summary>Heat, from 0 to 1, above which raised rods steam.</summary>
    const float STEAM_FROM = 0.25f;

    /// <summary>Puffs of steam per second at full heat.</summary>
    const float STEAM_RATE = 10;

    static readonly Color BUBBLE = new(0.7f, 0.95f, 1, 0.8f), STEAM = new(0.86f, 0.9f, 0.95f, 0.32f);

    /// <summary>How far the rods are down, how hot they are, and how opaque the water's glow is, each from 0 to 1.</summary>
    float rodT, heat, glow;

    /// <summary>Frames that each layer has played.</summary>
    float waterT, screenT, mechT;

    /// <summary>Speed of the winch, from 0 to 1.</summary>
    float mechSpeed;

    /// <summary>1 while the winch lowers the rods, −1 while it raises them.</summary>
    int mechDir = 1;

    /// <summary>Bubbles, and puffs of steam, that are due.</summary>
    float bubbleDebt, steamDebt;

    void TickLook(World w, float dt)
    {
        if (!Whole)
        {
            heat = glow = rodT = mechSpeed = 0;
            water.Enabled = waterLight.Enabled = rodGlow.Enabled = false;
            ShowRods();
            return;
        }
        ShowFrame(screen, screenF, (int)(screenT += SCREEN_FPS * dt));
        Winch(down: Reacting || !w.IsNight && w.ToSunset <= LOWER_LEAD && WillReact, dt);
        HeatRods(w, dt);
        LightWater(w, dt);
        bool moves = dt > 0 && InSight;
        bubbleDebt = moves && Reacting && rodT >= 0.99f ? bubbleDebt + Maths.Lerp(0.4f, 1, heat) * BUBBLE_RATE * dt : 0;
        for (; bubbleDebt >= 1; bubbleDebt--) Bubble();
        float steaming = moves && !Reacting && rodT < 0.999f ? Maths.Share(STEAM_FROM, 1, heat) : 0;
        steamDebt = steaming > 0 ? steamDebt + STEAM_RATE * steaming * dt : 0;
        for (; steamDebt >= 1; steamDebt--) Steam(steaming);
    }

    void Winch(bool down, float dt)
    {
        float goal = down ? 1 : 0;
        bool runs = !Maths.Near(rodT, goal);
        if (runs) mechDir = down ? 1 : -1;
        rodT = Maths.Toward(rodT, goal, dt / ROD_TRAVEL);
        ShowRods();
        mechSpeed = Maths.Toward(mechSpeed, runs ? 1 : 0, dt / MECH_EASE);
        mechT += MECH_FPS * dt * Ease.Smooth(mechSpeed) * mechDir;
        ShowFrame(mech, mechF, Maths.FloorInt(mechT));
    }

    void HeatRods(World w, float dt)
    {
        heat = Reacting ? Math.Max(heat, w.NightPart * Ease.Smooth(rodT)) : Math.Max(0, heat - dt / COOL_TIME);
        ShowFrame(rods, rodsF, Maths.RoundInt(heat * (rodsF.Length - 1)));
        float shine = ROD_GLOW * Ease.Smooth(Maths.Share(ROD_GLOW_FROM, 1, heat));
        (rodGlow.Sprite, rodGlow.Color, rodGlow.Enabled) = (rods.Sprite, Color.White.WithAlpha(shine), shine > 0.01f);
    }

    void LightWater(World w, float dt)
    {
        float goal = Reacting ? WATER_ALPHA * Ease.Smooth(w.NightPart / WATER_RAMP) * Ease.Smooth(rodT) : 0;
        glow = Maths.Toward(glow, goal, dt / WATER_FADE);
        (water.Color, water.Enabled) = (Color.White.WithAlpha(glow), glow > 0.002f);
        if (water.Enabled) ShowFrame(water, waterF, (int)(waterT += WATER_FPS * dt));
        waterLight.Intensity = glow / WATER_ALPHA * WATER_LIGHT_POWER * LightCore.LightK(X);
        waterLight.Enabled = waterLight.Intensity > 0.01f;
    }

    /// <summary>Adds a bubble that lives just long enough to reach the surface.</summary>
    void Bubble()
    {
        const int INSET = 3;
        // Rows of the bank's sheet count from its top down.
        int x = SharedRandom.Range(GL_X0 + INSET, GL_X1 - INSET + 1), y = SharedRandom.Range(ROD_DOWN + 2, GL_Y1 - INSET + 1);
        float up = Vary(BUBBLE_UP_MIN, BUBBLE_UP_MAX);
        var at = Pos + Local(x, y) + new Vector2(0.5f);
        Motes.Emit(at, new(Vary(-1.5f, 1.5f), up), life: (y - WATER_TOP - 1) / up, BUBBLE, size: 1,
            order: Band + O_ROD_GLOW, unlit: true);
    }

    /// <summary>
    /// Adds a puff of steam: from the part of the rods that is out of the water, or from the surface while the rods are still in
    /// it.
    /// </summary>
    void Steam(float strength)
    {
        int top = ROD_UP + RodDrop, end = top + ROD_H - 1;
        bool fromWater = end >= WATER_TOP && (top >= WATER_TOP || SharedRandom.Chance(0.5f));
        int row = fromWater ? WATER_TOP : SharedRandom.Range(top, Math.Min(end, WATER_TOP - 1) + 1);
        var at = Pos + Local(SharedRandom.Pick(CABLE_X) + Vary(-2, 2), row);
        var color = STEAM.WithAlpha(STEAM.A * Maths.Lerp(0.5f, 1, strength));
        Motes.Emit(at, new(Vary(-3, 3), Vary(8, 14)), life: Vary(1.2f, 2), color,
            size: 1.5f, Motes.Look.Puff, accel: new(0, 4), drag: 1, grow: 3, order: Band + O_PIPS);
    }
}
