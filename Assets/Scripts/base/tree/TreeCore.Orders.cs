namespace Tarnwel;

// Which lamps of the plinth burn, and which work is open, for the debug text.
public partial class TreeCore
{
    /// <summary>Returns the plinth's lamps that burn, by their colours, each with what it calls for.</summary>
    string Lamps()
    {
        if (!Plinth.Lives()) return "нет постамента";
        var lit = new List<string>();
        if (Plinth.Lit(Plinth.FIX_CALL))
            lit.Add("голубой" + Why((Plinth.NeedsFix && !Plinth.FixBusy, "ремонт постамента"),
                (DomeCracked && !MendBusy, "трещины колбы"),
                (NeedsSweep && !SweepBusy, "осколки")));
        if (Plinth.Lit(Plinth.DOME_CALL)) lit.Add("жёлтый (стройка колбы)");
        if (Plinth.Lit(Plinth.CARE_CALL))
            lit.Add("зелёный" + Why((Needs(Robot.Role.Planter), "сеятель"),
                (Needs(Robot.Role.Waterer), Habit || At == Stage.NeedWater ? "лейка" : "лейка в ожидании"),
                (Needs(Robot.Role.Harvester), "сборщик")));
        if (Plinth.Thirst > 0.1f) lit.Add("красный мигает (жажда)");
        return lit.Count > 0 ? string.Join(" · ", lit) : "не горят";
    }

    /// <summary>Returns the texts of those reasons that hold, in brackets; "" for none.</summary>
    static string Why(params (bool Holds, string Text)[] reasons)
    {
        string all = string.Join(", ", reasons.Where(static r => r.Holds).Select(static r => r.Text));
        return all == "" ? "" : $" ({all})";
    }

    /// <summary>Returns what the tree waits for, and what is done to it, be it by robots or a thief.</summary>
    string Orders()
    {
        var open = new List<string>();
        void Add(bool holds, string text)
        {
            if (holds) open.Add(text);
        }

        if (Plinth.Lives() && !Plinth.Paid) open.Add("ремонт постамента не оплачен");
        else Add(Plinth.Lives() && Plinth.NeedsFix, "ремонт постамента " + Pct(Plinth.Fixed));
        Add(NeedsSweep, $"осколки {Pct(Swept)}{(SweepBusy ? ", сводят" : "")}");
        Add(DomeCracked, $"трещины колбы: {Cracks}{(MendBusy ? ", варят" : "")}");
        if (At == Stage.NeedDome && Plinth.Lives() && Plinth.Want > 0) open.Add($"колба {NextDomeLevel} ждёт оплаты");
        else Add(At == Stage.NeedDome && Shards, "колба: сперва свести осколки");
        Add(At == Stage.Building, $"колба {NextDomeLevel}: {Raising()}, мест у колбы занято {Domers}/{MAX_DOMERS}");
        Add(At == Stage.NeedPlanter, "сеятель");
        Add(At == Stage.NeedWater, "лейка по стадии");
        if (sideT > 0) open.Add($"лейка в ожидании льёт ещё {F0(sideT)} с");
        else Add(sideCall, "лейка в ожидании позвана");
        Add(At == Stage.NeedHarvest, "сборщик");
        Add(Habit && careRole != NOBODY,
            $"уход по привычке: {RoleWord(careRole)}{(careT > 0 ? $", работает ещё {F0(careT)} с" : ", позван")}");
        Add(gatherOn, $"сбор к выпуску, идут {World.I?.Going()}");
        Add(At == Stage.Uprooting, $"крючник выдирает, {Pct(uproot)}");
        Add(lostAlive, $"останки {(lostCarrier.Lives() ? "несут" : "лежат")} @{F0(lostX)}");
        return open.Count > 0 ? string.Join("; ", open) : "нет";
    }

    string Raising() => domeGrow > 0 ? "строят, " + Pct(domeGrow)
        : DomeWaits ? "строитель ждёт, пока выйдет лейка" : "оплачена, стройка не начата";
}
