using System.Globalization;
using System.Text;

namespace Tarnwel;

// A report for developers of how far the story's hints and the lessons are from showing. SecretHints.Debug shows it.
public sealed partial class SecretHints
{
    /// <summary>
    /// FIRED: mark at the start of a line that is shown in colour, as its hint has come due or its lesson is learned. BAR: mark in
    /// front of the number at a line's end by which its bar is filled, from 0 to 1.
    /// </summary>
    const char FIRED = '\u0001', BAR = '\u0002';

    readonly StringBuilder debugSb = new(2048);

    void WriteReport(World w)
    {
        debugSb.Clear();
        if (!w.Lives())
        {
            debugSb.Append("мира нет\n");
            return;
        }
        var (cases, clocks) = (Judge(w), w.HintClocks);
        StoryLine("Ракета · воевода", cases.Warlord, clocks.warlordT,
            clocks.warlordAgain ? Cfg.warlordAgainSols : Cfg.warlordSols);
        StoryLine("Ракета · ключ", cases.Key, clocks.keyT, clocks.keyAgain ? Cfg.keyAgainSols : Cfg.keySols);
        bool red = !Has(w, Done.Key) && TitanShaft.I.Lives() && TitanShaft.I.RedCode;
        Begin("Ракета · красный код", red).Append(YesNo(red)).Append('\n');
        StoryLine("Дерево", cases.Grow, clocks.treeT, clocks.treeAgain ? Cfg.treeAgainSols : Cfg.treeSols);
        foreach (var walker in w.Walkers())
            if (walker.SeatNo == World.OwnSeat && heads[walker.SeatNo] is { } head) ReportLessons(walker, head);
    }

    /// <param name="fired">Whether the line is shown in colour; see <see cref="FIRED"/>.</param>
    StringBuilder Begin(string name, bool fired)
    {
        if (fired) debugSb.Append(FIRED);
        return debugSb.Append(name).Append(": ");
    }

    /// <summary>Ends a line with a bar that is filled to this share.</summary>
    void End(float share) => debugSb.Append(BAR).Append(CultureInfo.InvariantCulture, $"{Maths.Clamp01(share):0.###}\n");

    static string YesNo(bool yes) => yes ? "да" : "нет";

    /// <param name="holds">Whether the party needs this hint now.</param>
    /// <param name="t">Seconds for which it has needed the hint, since it last showed.</param>
    /// <param name="term">Sols after which the hint shows.</param>
    void StoryLine(string name, bool holds, float t, float term)
    {
        float sols = t / World.SolLength;
        Begin(name, term > 0 && sols >= term).Append($"{YesNo(holds)} · {sols:0.00}/{term:0.##} сут");
        End(term > 0 ? sols / term : 0);
    }

    void ReportLessons(Protagonist walker, Head head)
    {
        debugSb.Append("\n— обучение —");
        if (WhyNoLessons(walker) is { } reason) debugSb.Append(" стоит: ").Append(reason);
        debugSb.Append('\n');
        Lesson("Ходьба", head.Walk, walker.KnowsWalk, Cfg.walkSeconds, walker.SelfPx, Cfg.walkPx, "пикс");
        Lesson("Буст", head.Boost, walker.KnowsBoost, Cfg.boostMinutes * 60, walker.BoostPx, Cfg.boostPx, "пикс");
        Lesson("Взаимодействие", head.Give, walker.KnowsGive, Cfg.giveMinutes * 60, walker.GivenGrams, Cfg.giveGrams, "г");
        if (Astronaut.Of(walker.SeatNo).Alive() is { } pilot)
            Lesson("Ходьба космонавта", head.Astro, walker.KnowsAstro, Cfg.astroWalkSeconds,
                pilot.DrivenPx, Cfg.astroWalkPx, "пикс");
    }

    static string WhyNoLessons(Protagonist walker) =>
        World.KeyLaunch ? "запуск с ключами"
        : walker.Vacant ? "пилот вне машины"
        : walker.Offline ? "шагоход не в игре"
        : walker.InCutscene ? "сцена"
        : walker.IsWhole ? null : "шагоход не цел";

    /// <param name="term">Seconds that the player has to find it out by himself, before the hint shows.</param>
    /// <param name="done">How much of it he has done, in "unit"; at "goal" he has learned it.</param>
    void Lesson(string name, Try lesson, bool learned, float term, float done, float goal, string unit)
    {
        bool armed = lesson.Armed && !learned, hidden = armed && !lesson.Shown;
        string state = learned ? "научился" : hidden ? "спрятана" : armed ? "горит" : "ждёт";
        Begin(name, learned).Append($"{state} · {lesson.Waited:0.0}/{term:0} с · {done:0.0}/{goal:0.##} {unit}");
        float doneShare = goal > 0 ? done / goal : 1, waitedShare = term > 0 ? lesson.Waited / term : 0;
        End(learned || armed ? doneShare : waitedShare);

        // While the player does what the hint shows, it is hidden. It comes back once he has paused for long enough.
        debugSb.Append("   повтор: ");
        if (!hidden)
        {
            debugSb.Append("—\n");
            return;
        }
        float pause = Math.Max(0, Cfg.learnPause), quiet = Math.Min(lesson.Quiet, pause);
        debugSb.Append($"{quiet:0.0}/{pause:0.0} с");
        End(pause > 0 ? quiet / pause : 1);
    }
}
