using static Tarnwel.PackWorkshopKit;

namespace Tarnwel;

// The building's layers. Paint sets them in each frame, and paints all the rest.
public partial class PackWorkshop
{
    /// <summary>Frames of a cell's lamp.</summary>
    const int LAMP_OFF = 0, LAMP_DIM = 1, LAMP_WORK = 2, LAMP_DONE = 3;

    /// <summary>Pixels beyond a view's edge up to which the workshop's middle counts as seen.</summary>
    const float SEEN_REACH = 200;

    const int ARM_LAMPS = 4;

    /// <summary>Pixels that the press's ram goes down.</summary>
    const int RAM_DEPTH = 6;

    /// <summary>The flash of the press dies away in 1 / FLASH_FADE seconds.</summary>
    const float FLASH_FADE = 3;

    static readonly Vector2[] LAMPS = [LampForge, LampPress, LampFlask];

    /// <summary>
    /// How the workshop looks, from 0 to 1: asleep, with its arm asleep, and sandy. Lit: lamps of the arm that are on.
    /// </summary>
    readonly record struct Mood(float Sleep = 0, float ArmSleep = 0, float Sand = 0, int Lit = ARM_LAMPS);

    SpriteRenderer body, sand, ram, weld, bell, hatch;
    SpriteRenderer[] lamps, tinted;
    Sprite[] lampF, hatchF;
    readonly int[] lampState = new int[CELLS];

    /// <summary>The building's tint in the last frame; null before the first.</summary>
    Color? tintNow;

    /// <summary>Whether the workshop is in view; most of it is only painted then.</summary>
    bool seen = true;

    /// <summary>How far a workshop that is spent has gone dark, from 0 to 1.</summary>
    float PowerDown => State == Phase.Spent ? Ease.Smooth(spentT / POWER_DOWN) : 0;

    void BuildLayers()
    {
        var back = Layer("pw_back", L_BACK);
        body = MakeSprite(Tex.Frames("pw_body"), Band + L_BODY);
        var front = Layer("pw_front", L_FRONT);
        sand = Layer("pw_sand", L_OVER_LAMPS);
        ram = Layer("pw_ram", L_RAM, Ram);
        weld = Layer("pw_weld", L_PARTS, Weld);
        bell = Layer("pw_bell", L_GLASS, PackWorkshopKit.Bell);
        hatch = Layer("pw_hatch", L_GLASS, PackWorkshopKit.Hatch);
        lamps = [.. LAMPS.Select(at => Layer("pw_lamp", L_LAMPS, at))];
        tinted = [back, body, front, ram, weld, bell, hatch, Layer("pw_board", L_LAMPS, Board)];
        (lampF, hatchF) = (Tex.Frames("pw_lamp"), Tex.Frames("pw_hatch"));
    }

    SpriteRenderer Layer(string sheet, int layer, Vector2 at = default) =>
        Object.AddSprite(sheet, World.LitMaterial, Band + layer, Tex.Frames(sheet).FirstOrDefault(), at);

    void Paint(float dt)
    {
        var w = World.I;
        seen = w.InViews(X, w.ViewX, w.ViewHalf + SEEN_REACH);
        float progress = 0;
        int section = State switch { Phase.Printing => Section(out progress), Phase.Ready or Phase.Handing => PRINTED, _ => 0 };
        var mood = State switch
        {
            Phase.Asleep => PaintAsleep(),
            Phase.Waking => PaintWake(dt),
            Phase.Spent => PaintSpent(dt),
            _ => PaintAwake(section),
        };
        Tint(mood);
        PaintLamps();
        if (State != Phase.Handing) PaintParts(section, progress);
        PaintMachines(dt, section, progress);
        PaintArm(dt, mood.Lit, mood.ArmSleep);
        PaintHalo();
        PaintLight(dt, section, LightUp());
        if (!seen) return;
        PaintTwinkles(dt, section);
        PaintBoard(section, progress);
    }

    Mood PaintAsleep()
    {
        Array.Fill(lampState, LAMP_OFF);
        armAt = Droop;
        return new(Sleep: 1, ArmSleep: 1, Sand: 1, Lit: 0);
    }

    /// <param name="section">The cell that prints, from 1; 0 for none, PRINTED once the backpack is finished.</param>
    Mood PaintAwake(int section)
    {
        for (int cell = FORGE; cell <= CELLS; cell++)
            lampState[cell - 1] = cell < section ? LAMP_DONE : cell > section || BeforeFiring(cell) ? LAMP_DIM : LAMP_WORK;
        if (State != Phase.Handing) armAt = Park;
        return new(Lit: ARM_LAMPS);
    }

    Mood PaintSpent(float dt)
    {
        float down = PowerDown;
        spentT += dt;
        Array.Fill(lampState, down < 0.3f ? LAMP_DONE : down < 0.6f ? LAMP_DIM : LAMP_OFF);
        armAt = Park + (Droop - Park) * down;
        return new(Sleep: down, ArmSleep: down, Lit: Maths.RoundInt((1 - down) * ARM_LAMPS));
    }

    void Tint(Mood mood)
    {
        (sand.Enabled, sand.Color) = (mood.Sand > 0.01f, Color.White.WithAlpha(mood.Sand));
        var tint = Color.Lerp(Color.White, SLEEP, mood.Sleep);
        if (tint == tintNow) return;
        tintNow = tint;
        foreach (var layer in tinted) layer.Color = tint;
    }

    void PaintLamps()
    {
        for (int i = 0; i < CELLS; i++)
        {
            ShowFrame(lamps[i], lampF, lampState[i]);
            if (lampState[i] == LAMP_DONE) Glow(LAMPS[i] + Up(5), 6, READY, 0.12f);
            else if (lampState[i] == LAMP_WORK) Glow(LAMPS[i] + Up(5), 7, WORK, 0.2f + 0.2f * Pulse(2));
        }
    }

    /// <summary>Puts the machines at rest, then lets the cell at work or the handover move them.</summary>
    void PaintMachines(float dt, int section, float progress)
    {
        workT += dt;
        weld.Object.LocalPosition = Weld;
        if (State != Phase.Handing && section != PRESS) PlaceRam(ramStroke = 0);
        if (State == Phase.Printing) PaintCell(dt, section, progress);
        bell.Object.LocalPosition = PackWorkshopKit.Bell + Up(Maths.Round(bellLift));
        ShowFrame(hatch, hatchF, Maths.RoundInt(hatchK * (hatchF.Length - 1)));
        Glow(Window, 16, WORK, 0.45f * flash);
        flash = Math.Max(0, flash - FLASH_FADE * dt);
    }

    void PlaceRam(float stroke) => ram.Object.LocalPosition = Ram - Up(Maths.Round(stroke));

    static void ShowFrame(SpriteRenderer layer, Sprite[] sheet, int frame)
    {
        if (sheet.Length > 0) layer.Sprite = sheet[Math.Clamp(frame, 0, sheet.Length - 1)];
    }
}
