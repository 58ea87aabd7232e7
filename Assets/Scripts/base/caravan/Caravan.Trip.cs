namespace Tarnwel;

// Leaving, walking and coming home.
public sealed partial class Caravan
{
    /// <summary>Value of <see cref="joinFrom"/> when no camel joins.</summary>
    const int NOBODY = int.MaxValue;

    /// <summary>Seconds of the trip that have passed on the day clock; below 0 while a new world's first camel waits.</summary>
    float elapsed;

    /// <summary>Seconds of the whole trip.</summary>
    float tripLen;

    /// <summary>Pixels of the trip that were walked by the end of the last frame.</summary>
    float lastWalked;

    /// <summary>Index in Camels of the first newcomer. Newcomers join in the oasis, and are invisible until then.</summary>
    int joinFrom = NOBODY;

    /// <summary>Whether this walk brings a new world its first camel.</summary>
    bool firstWalk;

    /// <summary>Whether the first camel's timetable is still to be set.</summary>
    bool scheduleFirst;

    /// <summary>Sends a new world its first camel, which comes from the oasis.</summary>
    void FirstArrival()
    {
        NewCamel().SetAlpha(0);
        (joinFrom, tripLen) = (0, Cycle);
        Away = firstWalk = scheduleFirst = true;
    }

    /// <summary>Sets the timetable of the first camel: it reaches the camp at the noon after the next dawn.</summary>
    void ScheduleFirst(World w)
    {
        scheduleFirst = false;
        float toNoon = Cycle - Clock(w) + World.DayLength / 2;
        elapsed = tripLen - toNoon;
        lastWalked = Walked(elapsed);
        Log.Info($"Караван: стоянка @{X:0}, оазисы {Maths.RoundInt(OasisL)} и {Maths.RoundInt(OasisR)}; " +
            $"первый верблюд выйдет из правого оазиса через {TimeAt(ToOasis(0)) - elapsed:0}" +
            $" с и придёт в полдень, через {toNoon:0} с");
    }

    /// <summary>Sends the caravan off. It grows only on a trip that starts with empty humps.</summary>
    void Depart()
    {
        (Away, firstWalk, Unloading) = (true, false, false);
        (elapsed, lastWalked, tripLen) = (0, 0, Cycle);
        int want = Camels.Exists(static c => c.Deposit > Grams.EPS) ? Camels.Count : Allowed(Trips + 1);
        joinFrom = Camels.Count < want ? Camels.Count : NOBODY;
        while (Camels.Count < want) NewCamel().SetAlpha(0);
        Sfx.At("caravan_depart", SlotX(0));
        Log.Info($"Караван: ушёл, верблюдов {Camels.Count}{(joinFrom == NOBODY ? "" : " (с новичком из оазиса)")}, " +
            $"вернётся через {tripLen:0} с, скорость {Speed:0.0} пикс/с");
    }

    /// <summary>Moves the camels along. step: seconds by which the day clock has moved.</summary>
    void Travel(float step)
    {
        elapsed = Math.Min(tripLen, elapsed + step);
        float walked = Walked(elapsed);
        for (int i = 0; i < Camels.Count; i++)
        {
            var camel = Camels[i];
            if (!camel.Lives()) continue;
            if (lastWalked < ToOasis(i) && ToOasis(i) <= walked) EnterOasis(camel);
            camel.WalkTo(CamelX(i, walked));
            camel.SetAlpha(CamelAlpha(i, walked));
        }
        lastWalked = walked;
        if (elapsed >= tripLen) Arrive();
    }

    void EnterOasis(Camel camel)
    {
        camel.TurnGold();
        if (camel != Camels[0]) return;
        Log.Info(camel.Gold > Grams.EPS
            ? $"Караван: в оазисе, привоз {camel.Gold:0.##} г у первого"
            : "Караван: вышел из правого оазиса, первый — пустой");
    }

    void Arrive()
    {
        if (!firstWalk) Trips++;
        (Away, firstWalk, joinFrom) = (false, false, NOBODY);
        Unloading = Camels.Exists(static c => c.Gold > Grams.EPS);
        for (int i = 0; i < Camels.Count; i++)
        {
            if (!Camels[i].Lives()) continue;
            Camels[i].WalkTo(SlotX(i));
            Camels[i].SetAlpha(1);
            Camels[i].Stop();
        }
        Log.Info($"Караван: у стоянки, рейсов {Trips}, верблюдов {Camels.Count}{(Unloading ? ", с привозом" : ", пустой")}");
    }
}
