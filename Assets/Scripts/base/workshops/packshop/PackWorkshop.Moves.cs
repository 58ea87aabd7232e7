using System.Collections;

namespace Tarnwel;

// The single moves of the handover.
public partial class PackWorkshop
{
    /// <summary>Seconds in which the hatch opens or shuts.</summary>
    const float HATCH_SWING = 0.9f;

    /// <summary>Seconds in which the press's ram goes down, stays there, and rises.</summary>
    const float RAM_DOWN = 0.8f, RAM_HOLD = 0.3f, RAM_UP = 0.9f;

    /// <summary>Seconds in which the core fades once it lies in the backpack.</summary>
    const float CORE_FADE = 1.2f;

    /// <summary>Pixels per second at which the glass bell moves.</summary>
    const float BELL_SPEED = 16;

    /// <summary>Sparks per second of the core that fades.</summary>
    const float CORE_SPARKS = 12;

    /// <summary>Pixels by which the glass bell is lifted.</summary>
    float bellLift;

    /// <summary>How far the hatch is open, from 0 to 1.</summary>
    float hatchK;

    /// <summary>Takes a part out of its cell.</summary>
    IEnumerator Take(int i)
    {
        var top = Top(parts[i], partBox[i]);
        yield return Move(top + Up(20));
        yield return MoveArm(top + Up(WorkshopArm.HANG));
        Grip(parts[i]);
        yield return Creak(mult: 2);
        yield return Move(top + Up(30));
    }

    /// <summary>Lays a part into the backpack whose picture has its lower left corner at "assembly".</summary>
    IEnumerator Place(int i, Vector2 assembly)
    {
        var at = PlaceFor(i, assembly);
        yield return Move(at + Up(12));
        yield return MoveArm(at);
        yield return Creak(mult: 1.5f);
        Drop(i, assembly);
        if (i == CORE) coreFade.Start(FadeCore());
    }

    void Grip(SpriteRenderer sr)
    {
        (carried, gripped, sr.Order) = (sr, true, armBase - 1);
        Sfx.At("workshop_claw", X + armAt.X);
    }

    void Drop(int i, Vector2 assembly)
    {
        (carried, gripped) = (null, false);
        Sfx.At("workshop_claw", X + armAt.X);
        (parts[i].Order, parts[i].Sprite) = (Band + (i == CORE ? L_OVER_LAMPS : L_PARTS), Reveal(i, partBox[i].H));
        parts[i].Object.LocalPosition = assembly + new Vector2(partBox[i].X, partBox[i].Y);
    }

    /// <summary>Moves the claw, then lets the arm creak.</summary>
    IEnumerator Move(Vector2 goal)
    {
        yield return MoveArm(goal);
        yield return Creak(mult: 1);
    }

    IEnumerator MoveArm(Vector2 goal)
    {
        var (from, cartFrom, cartTo) = (armAt, cartX, goal.X - CART_LAG);
        float time = Math.Max((goal - from).Length(), Math.Abs(cartTo - cartFrom)) / Math.Max(1, Cfg.workshopArm);
        for (float t = 0; t < time; t += Time.Delta)
        {
            float done = t / time, eased = Ease.Smooth(done);
            (armAt, cartX) = (from + (goal - from) * eased, Maths.Lerp(cartFrom, cartTo, eased));
            // Loudest halfway, where the arm is fastest.
            Sfx.Hold(this, "workshop_arm_move", X + armAt.X, gain: 0.3f + 2.8f * done * (1 - done));
            yield return null;
        }
        (armAt, cartX) = (goal, cartTo);
    }

    IEnumerator Hatch(bool open)
    {
        float goal = open ? 1 : 0;
        if (hatchK != goal) Sfx.At("workshop_hatch", X + PackWorkshopKit.Window.X);
        while (hatchK != goal)
        {
            hatchK = Maths.Toward(hatchK, goal, Time.Delta / HATCH_SWING);
            yield return null;
        }
    }

    IEnumerator Bell(float to)
    {
        float from = bellLift, time = Math.Abs(to - from) / BELL_SPEED;
        for (float t = 0; t < time; t += Time.Delta)
        {
            bellLift = Maths.Smooth(from, to, t / time);
            yield return null;
        }
        bellLift = to;
    }

    IEnumerator Stamp()
    {
        for (float t = 0; t < 1; t += Time.Delta / RAM_DOWN)
        {
            PlaceRam(RAM_DEPTH * t * t);
            yield return null;
        }
        PlaceRam(RAM_DEPTH);
        flash = 1;
        Sfx.At("workshop_bake", X + PackWorkshopKit.Ram.X);
        Steam(new(-6, 24), life: 1.6f, alpha: 0.5f);
        yield return PackHandover.Pause(RAM_HOLD);
        for (float t = 0; t < 1; t += Time.Delta / RAM_UP)
        {
            PlaceRam(RAM_DEPTH * (1 - Ease.Smooth(t)));
            yield return null;
        }
        PlaceRam(0);
    }

    IEnumerator FadeCore()
    {
        var (core, box) = (parts[CORE], partBox[CORE]);
        var corner = ToWorld(core.Object.LocalPosition);
        Sfx.At("workshop_core_melt", corner.X + box.W / 2f);
        for (float t = 0, nextSpark = 0; t < CORE_FADE; t += Time.Delta)
        {
            core.Color = Color.White.WithAlpha(1 - Ease.Smooth(t / CORE_FADE));
            for (nextSpark -= CORE_SPARKS * Time.Delta; nextSpark <= 0; nextSpark++)
                Motes.Emit(corner + new Vector2(Vary(0, box.W), Vary(0, box.H)), new(Vary(-4, 4), Vary(8, 20)),
                    life: Vary(0.5f, 0.9f), ENERGY_HI.WithAlpha(0.8f), size: 1, twinkle: 10, order: Band + L_GLOWS, unlit: true);
            yield return null;
        }
        (core.Enabled, core.Color) = (false, Color.White);
        Log.Info($"{WHO}: нутро растворилось в сборке");
    }
}
