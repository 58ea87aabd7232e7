/*
 * Puts the tree's present state into Russian words for the debug text, and into a short line of
 * numbers for the trace. DebugReport builds the text: it joins the stage, the wait, the thirst and
 * the lift, each worded by a helper of its own, and appends the busy robots. The helpers here only
 * read what the tree's other steps have set, such as stageT, wait and openLeft, so their words are
 * as fresh as the last of those steps. Numbers are formatted in the invariant culture, so that a
 * decimal point stays a point on any system.
 */
using System.Globalization;

namespace Tarnwel;

// The state of the tree in words, for the debug text and the trace.
public partial class TreeCore
{
    /// <summary>Maximum number of robots that the debug text lists.</summary>
    const int DEBUG_CREW = 8;

    /// <summary>Whether a launch key shows the debug text, whatever the settings say.</summary>
    [Lasting(Because.LAUNCH_KEY)] public static bool DebugForced;
    public static bool DebugOn => DebugForced || Cfg.DebugOn;

    static string F0(float v) => Maths.Round(v).ToString("0", CultureInfo.InvariantCulture);
    static string F1(float v) => v.ToString("F1", CultureInfo.InvariantCulture);
    /// <summary>
    /// Cuts the fraction off instead of rounding, so 0.999 reads 99% and 100% appears only when the
    /// share has reached 1.
    /// </summary>
    static string Pct(float k) => $"{(int)(100 * Maths.Clamp01(k))}%";

    /// <summary>
    /// A stage without a word of its own appears under its name in the code.
    /// </summary>
    static string StageWord(Stage at) => at switch
    {
        Stage.Ruined => "развалины",
        Stage.Fixing => "ремонт постамента",
        Stage.NeedPlanter => "зовёт сеятеля",
        Stage.Planting => "посадка",
        Stage.NeedDome => "ждёт колбу",
        Stage.Building => "стройка колбы",
        Stage.NeedWater => "зовёт лейку",
        Stage.Watering => "полив",
        Stage.NeedHarvest => "зовёт сборщика",
        Stage.Harvesting => "сбор кислорода",
        Stage.Growing => "рост",
        Stage.Opening => "снятие колбы",
        Stage.Open => "вольное",
        Stage.Uprooting => "выдирают",
        _ => at.ToString(),
    };

    static string RoleWord(Robot.Role role) => role switch
    {
        Robot.Role.Builder => "строитель",
        Robot.Role.Gunner => "стрелок",
        Robot.Role.Miner => "шахтёр",
        Robot.Role.Repairman => "ремонтник",
        Robot.Role.Planter => "сеятель",
        Robot.Role.Waterer => "лейка",
        Robot.Role.Harvester => "сборщик",
        _ => "без ремесла",
    };

    static string Who(Robot robot) => robot.Lives() ? $"{RoleWord(robot.Job)} @{F0(robot.X)}" : "?";

    /// <summary>
    /// Picks the words by the key of the wait. Arms are tried from the top: a dome that has begun
    /// to grow shows its share even while a builder waits. Any key without an arm reads as a
    /// thief's pull, so a new kind of wait needs an arm here.
    /// </summary>
    string WaitWords(Wait now)
    {
        string paid = F1(Plinth.Paying), asked = F0(Plinth.Want);
        string words = now.Key switch
        {
            "pay-fix" => $"героя: оплатить ремонт постамента, внесено {F1(Plinth.Energy)} из {F0(Plinth.FixCost)} г",
            "fix" => $"ремонтника: постамент починен на {Pct(Plinth.Fixed)}",
            "planter" => "сеятеля",
            "planting" => $"сеятель сажает: {Left(PlantTime)} с",
            "sweep" => $"ремонтника: свести осколки с венца, сведено {Pct(Swept)}",
            "pay-dome" => $"героя: оплатить колбу {Math.Clamp(Level + 1, 1, TOP_LEVEL)}, внесено {paid} из {asked} г",
            "ask-dome" => "постамент выставит цену колбы",
            "dome" when domeGrow > 0 => $"строителей: колба наведена на {Pct(domeGrow)}",
            "dome" when DomeWaits => "строитель у плиты ждёт, пока лейка выйдет из колбы",
            "dome" => "строителей: колба оплачена, стройка не начата",
            "water" => "лейку (полив по стадии)",
            "watering" => $"лейка поливает: {Left(WorkTime)} с",
            "harvest" => "сборщика",
            "harvesting" => $"сборщик снимает кислород: {Left(WorkTime)} с",
            "growing" => $"роста: {Pct(grown)}, ещё {Left(GrowTime)} с",
            "pay-open" => $"героя: оплатить выпуск кислорода, внесено {paid} из {F0(OpenCost)} г",
            "opening" => $"колбу снимают: {Pct(stageT / OpenTime)}",
            "noon" => $"часа выпуска: через {(openLeft >= NO_HOUR ? "?" : F0(openLeft))} с",
            "open-guest" => "пока садовник выйдет из колбы — выпуск не снимает стекло над головой",
            "free" => "ничего: дерево вольное, кислород отдан",
            _ => $"крючник выдирает дерево: {Pct(uproot)} (убить его — дерево сядет обратно)",
        };
        return now.Water ? words + "; и лейку — полить в ожидании" : words;
    }

    /// <summary>
    /// Counts from stageT, which Go sets to 0, so the time passed in must be the length of the
    /// present stage: 60 s with stageT at 45 gives 15.
    /// </summary>
    string Left(float time) => F0(Math.Max(0, time - stageT));

    public string DebugReport()
    {
        // A standstill is mentioned only when the wait is for robots and has lasted at least a
        // second.
        string stall = wait.Robots && watchT >= 1 ? $" (без сдвига {F0(watchT)} с)" : "";
        string thirst = At is Stage.Opening or Stage.Open ? "пьёт само"
            : $"{F0(thirstT)}/{F0(ThirstTime)} с" + (Wither > 0 ? $" · увядание {Pct(Wither)}" : "");
        // The literal takes its line breaks from the source file; they are made "\n" to match
        // those that Crew adds.
        return $"""
            Дерево: {StageLine()}
            Ждёт: {WaitWords(wait)} · {F0(waitT)} с{stall}
            Жажда: {thirst}
            Огни: {Lamps()}
            Заказы: {Orders()}
            Лифт: {Lift()}
            """.ReplaceLineEndings("\n") + Crew();
    }

    string StageLine()
    {
        string line = $"{StageWord(At)} {F0(stageT)} с · ступень {Level}";
        if (grown > 0) line += " + " + Pct(grown);
        if (freeGrow > 0) line += " + вольный " + Pct(freeGrow);
        line += " · колба " + (DomeLevel > 0 ? DomeLevel : "нет");
        // Shows the strength left, not the wear: a dome of 10 with a wear of 2.5 reads 7.5/10.
        if (DomeCracked) line += string.Create(CultureInfo.InvariantCulture, $", колба {DomeHp - Wear:0.#}/{DomeHp:0.#}");
        return Shards ? line + ", осколки сведены на " + Pct(Swept) : line;
    }

    /// <summary>
    /// Each robot's line starts with its own line break, so an idle crew adds nothing to the
    /// report. With 10 busy robots, 8 are listed and the last line counts the other 2.
    /// </summary>
    string Crew()
    {
        if (!World.I.Lives()) return "";
        var busy = World.I.Robots.Where(static r => r.Lives() && r.TreeBusy).ToList();
        string lines = string.Concat(busy.Take(DEBUG_CREW).Select(static r => $"\n  {Who(r)}: {r.TreeDuty()}"));
        return busy.Count > DEBUG_CREW ? $"{lines}\n  и ещё {busy.Count - DEBUG_CREW}" : lines;
    }

    string Lift()
    {
        if (Guest.Alive() is { } guest) return Who(guest) + (guest.liftRider ? ", на площадке" : ", ещё не встал");
        // With no guest, a lift or an opening that is still out by more than a hundredth counts as
        // being put away.
        return liftOut > 0.01f || portalCut > 0.01f ? "пуст, убирается" : "свободен";
    }

    /// <summary>
    /// Returns the lift's state for the trace, in shares: "lift", how far it is out and how far up; "cut", how far the opening
    /// is cut that a gardener makes in the dome's glass.
    /// </summary>
    public string LiftReport() => string.Create(CultureInfo.InvariantCulture,
        $"lift{liftOut:F2}/{liftUp:F2}{(Guest.Lives() ? "+call" : "")}{(RiderOn ? "+rider" : "")} cut{portalCut:F2}");
}
