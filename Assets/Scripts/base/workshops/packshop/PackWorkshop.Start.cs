using static Tarnwel.PackWorkshopKit;

namespace Tarnwel;

// The start of a cell: a charge runs to it, its panel lights up, the machine rumbles as it warms up, and then it fires.
public partial class PackWorkshop
{
    /// <summary>
    /// Seconds into a start at which the charge arrives, the panel's first and last lamps come on, warming begins, the machine
    /// fires, and all is over.
    /// </summary>
    const float START_PLUG = 0.7f, START_LEDS = 0.9f, START_LEDS_END = 3, START_WARM = 3.3f, START_FIRE = 4.3f, START_TIME = 5;

    /// <summary>Seconds for which a panel's lamp flashes when it comes on.</summary>
    const float LED_FLASH = 0.35f;

    /// <summary>Seconds for which the flask's great lightning bolt is seen.</summary>
    const float BOLT_TIME = 0.3f;

    /// <summary>The great lightning bolt in the flask, in the form of ZAP.</summary>
    static readonly int[] ZAP_FIRE = [1, 2, 2, 3, 2, 3, 4, 3, 2, 3];

    /// <summary>The cell that is starting; 0 for none.</summary>
    int startCell;

    /// <summary>Lamps of its panel that have come on.</summary>
    int startLeds;

    /// <summary>Seconds into the start; negative while the cell still waits for it.</summary>
    float startT;

    /// <summary>Light with which the machine fires, from 1 down to 0.</summary>
    float startFlare;

    /// <summary>What has happened in this start: the charge has arrived, the rumble has begun, the machine has fired.</summary>
    bool startPlugged, startRumble, startFired;

    /// <summary>How warm the starting cell is, from 0 to 1.</summary>
    float StartWarm => Ease.Smooth((startT - START_WARM) / (START_FIRE - START_WARM));
    bool Starting(int cell) => State == Phase.Printing && startCell == cell;
    bool BeforeFiring(int cell) => Starting(cell) && !startFired;

    void BeginStart(int cell, float delay)
    {
        (startCell, startLeds, startT) = (cell, 0, -delay);
        startPlugged = startRumble = startFired = false;
        Log.Info($"{WHO}: запуск ячейки {cell}");
    }

    /// <summary>Shows a frame of the start. The panels and machines count from 0, the cells from 1.</summary>
    void CellStart(float dt, int cell)
    {
        Plug(new(Slot(cell - 1).X, Cable.Y));
        SweepLeds(cell - 1);
        if (Passes(START_WARM, ref startRumble)) Quake(share: 0.25f, START_FIRE - START_WARM, swell: true);
        bool fire = Passes(START_FIRE, ref startFired);
        if (fire)
        {
            startFlare = 1;
            Quake(share: 0.5f, seconds: 0.6f);
        }
        if (cell == FORGE) ForgeStart(dt, StartWarm, fire);
        else if (cell == PRESS) PressStart(dt, StartWarm, fire);
        else FlaskStart(dt, StartWarm, fire);
        startFlare = Math.Max(0, startFlare - 1.5f * dt);
    }

    /// <summary>True once, when the start reaches this second.</summary>
    bool Passes(float moment, ref bool passed) => !passed && (passed = startT >= moment);

    /// <summary>Lets a charge run along the cable to a machine's socket.</summary>
    void Plug(Vector2 socket)
    {
        if (startT is >= 0 and < START_LEDS)
        {
            float head = Maths.Smooth(Cable.X, socket.X, startT / START_PLUG);
            CablePulse(head, length: 16, white: 3);
            Glow(new(head, Cable.Y), 6, ENERGY_GLOW, 0.6f);
        }
        if (!Passes(START_PLUG, ref startPlugged)) return;
        for (int i = 0; i < 10; i++)
            EnergySpark(socket + Up(1), new(Vary(-30, 30), Vary(10, 40)), Vary(0.3f, 0.5f), gravity: 200, drag: 1, twinkle: 18);
        Quake(share: 0.2f, seconds: 0.2f);
    }

    /// <summary>Lights the lamps of machine m's panel one after another.</summary>
    void SweepLeds(int m)
    {
        int count = PANELS[m].Count;
        for (int turn = 0; turn < count; turn++)
        {
            float since = startT - LedTime(turn, count);
            if (since < 0) return;
            var at = LedAt(m, LedOrder(m, turn)) + PIXEL_MIDDLE;
            Glow(at, 7, WORK_HI, 0.7f * (1 - since / LED_FLASH));
            if (turn < startLeds) continue;
            startLeds++;
            SparkSpray(ToWorld(at), 12, force: 1);
            Quake(share: 0.2f, seconds: 0.18f);
        }
    }

    void ForgeStart(float dt, float warm, bool fire)
    {
        float x = Weld.X - 0.5f, tip = Maths.Round(Maths.Lerp(WeldRodTop, RimSlot.Y + Bob + 4, warm));
        PaintRod(x, tip);
        if (warm <= 0) return;
        var arc = new Vector2(x + 0.5f, tip - 2);
        Glow(arc, 5 + 13 * warm, WORK, 0.35f * warm * (0.6f + 0.4f * Math.Abs(Maths.Sin(9 * Maths.PI * clock))));
        Glow(arc, 28, WORK_HI, 0.7f * startFlare);
        for (sparkT -= 14 * warm * dt; sparkT <= 0; sparkT++) SparkSpray(ToWorld(arc), 1, force: 0.6f);
        if (!fire) return;
        SparkSpray(ToWorld(arc), 36, force: 1.4f);
        // One puff of smoke, at once.
        smokeT = 0;
        Smoke(dt: 0, period: 1);
    }

    void PressStart(float dt, float warm, bool fire)
    {
        float firedK = (startT - START_FIRE) / (START_TIME - START_FIRE);
        PlaceRam(RAM_DEPTH * (firedK < 0 ? warm / 2 : 1 - Ease.Smooth(firedK)));
        ramStroke = 0;
        if (SharedRandom.Chance(4 * warm * dt))
            Steam(new(Vary(-6, 2), Vary(10, 18)), life: Vary(0.8f, 1.2f), alpha: 0.35f, size: 1);
        if (fire)
        {
            flash = heat = 1;
            for (int i = 0; i < 6; i++) Steam(new(Vary(-14, 4), Vary(16, 34)), life: Vary(1.4f, 2), alpha: 0.55f);
            SparkSpray(ToWorld(Window - Up(12)), 20, force: 1.1f);
        }
        heat = Math.Max(0, heat - dt / 1.8f);
    }

    void FlaskStart(float dt, float warm, bool fire)
    {
        if (warm > 0)
        {
            CoilPulse(Maths.Repeat((startT - START_WARM) / 2, 1), length: 5, warm);
            Glow(Electrode + new Vector2(2, -2), 3 + 5 * warm, ENERGY_GLOW, 0.5f * warm);
            if (SharedRandom.Chance(10 * warm * dt))
                Pixel(Electrode + new Vector2(SharedRandom.Range(0, 5), -SharedRandom.Range(0, 3)), ENERGY_HI);
        }
        if (startFired && startT < START_FIRE + BOLT_TIME) Bolt(ZAP_FIRE);
        Glow(CoreSlot + Up(8), 26, ENERGY_GLOW, 0.6f * startFlare);
        for (int i = 0; fire && i < 24; i++)
            EnergySpark(Electrode + new Vector2(2, -4), new(Vary(-50, 50), Vary(-20, 50)), Vary(0.4f, 0.8f),
                gravity: 120, drag: 1.5f, twinkle: 16);
    }
}
