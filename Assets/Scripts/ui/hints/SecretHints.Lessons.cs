using Kind = Tarnwel.HintHolo.Kind;

namespace Tarnwel;

// A player who has hardly walked, beamed or boosted yet is shown the control for it after a while, until he has done enough of it.
public sealed partial class SecretHints
{
    const string TRACE = "подсказки";

    /// <summary>
    /// One player's progress in one lesson. Its hint goes out soon after he begins to do what it shows, and comes back when he
    /// pauses.
    /// </summary>
    sealed class Try
    {
        /// <summary>Progress below this doesn't count.</summary>
        const float HAIR = 0.0001f;

        /// <summary>Seconds in which the player could have done what the hint shows; not counted once it is due.</summary>
        public float Waited;

        /// <summary>True once the player has had time to learn the control without a hint, and hasn't.</summary>
        public bool Armed;

        /// <summary>Seconds since the last progress; the largest number before the first.</summary>
        public float Quiet = float.MaxValue;

        /// <summary>Seconds since the player began to do what the hint shows, −1 while that isn't counted.</summary>
        float doing = -1;

        /// <summary>Progress at the last step; NaN before the first.</summary>
        float was = float.NaN;

        /// <summary>Whether the hint is hidden because the player is doing it.</summary>
        bool hidden;

        public bool Shown => Armed && !hidden;

        /// <summary>Updates whether the hint is hidden.</summary>
        /// <param name="done">What the player has done in all: pixels that he went, or grams that he gave.</param>
        public void Step(float done, float dt)
        {
            bool progress = done > was + HAIR;
            (was, Quiet) = (done, progress ? 0 : Quiet + dt);
            if (hidden)
            {
                hidden = Quiet < Cfg.learnPause;
                return;
            }
            if (progress && doing < 0) doing = 0;
            if (doing >= 0 && (doing += dt) >= Cfg.learnHideDelay) (hidden, doing) = (true, -1);
        }
    }

    /// <summary>
    /// Counts in t the seconds in which a player is ready to learn something; returns true once they reach the given number.
    /// </summary>
    public static bool LearnClock(bool ready, ref float t, float seconds, float dt)
    {
        float term = Math.Max(1, seconds);
        if (ready && t < term) t = Math.Min(t + dt, term);
        return t >= term;
    }

    /// <summary>Arms a lesson once its waiting time is over, and disarms it when it is learned.</summary>
    /// <param name="ready">Whether the player could do it now; only such seconds count as waiting.</param>
    /// <param name="word">The lesson's name in the trace.</param>
    static void Hold(Try lesson, bool learned, bool ready, float seconds, float dt, string word)
    {
        bool armed = !learned && (lesson.Armed || LearnClock(ready, ref lesson.Waited, seconds, dt));
        if (armed != lesson.Armed)
            GameTrace.Ev(TRACE, word + (armed ? ": срок вышел, горит до научения" : ": научился, гаснет навсегда"));
        lesson.Armed = armed;
    }

    /// <summary>
    /// Returns the lesson that a walker's player is shown now: walking before feeding, feeding before the boost; null for none.
    /// Its picture is that for the keyboard, which <see cref="ForDevice"/> replaces by the one for the player's own device.
    /// </summary>
    /// <param name="head">The player's hologram, and how far he is in each lesson.</param>
    static Kind? StepLearn(Protagonist walker, Head head, float dt)
    {
        bool ready = !World.KeyLaunch && walker.Machine && !walker.Offline && !walker.InCutscene;
        walker.KnowsWalk |= walker.SelfPx >= Cfg.walkPx;
        walker.KnowsGive |= Grams.Enough(walker.GivenGrams, Math.Max(0.01f, Cfg.giveGrams));
        walker.KnowsBoost |= walker.BoostPx >= Cfg.boostPx;
        Hold(head.Walk, walker.KnowsWalk, ready, Cfg.walkSeconds, dt, "ходьба шагохода");
        Hold(head.Give, walker.KnowsGive, ready, Cfg.giveMinutes * 60, dt, "кнопка взаимодействия");
        Hold(head.Boost, walker.KnowsBoost, ready, Cfg.boostMinutes * 60, dt, "буст");
        head.Walk.Step(walker.SelfPx, dt);
        head.Give.Step(walker.GivenGrams, dt);
        head.Boost.Step(walker.BoostPx, dt);

        if (!ready) return null;
        if (head.Walk.Shown) return Kind.Walk;

        // Shift is the key for the boost.
        if (!head.Give.Shown || MastInReach(walker) is not { } mast) return head.Boost.Shown ? Kind.Shift : null;
        head.Mast = mast;

        // Down works the beam as well as the space bar does.
        return Kind.Down;
    }

    /// <summary>Returns the thing that the walker's beam would feed now, if its mast is fully out; else null.</summary>
    static Entity MastInReach(Protagonist walker) =>
        walker.Candidate.Alive() is { Enabled: true, Object.ActiveInTree: true } thing
            && thing.CanAccept() && thing.AntennaExtent() >= 1 ? thing : null;

    /// <summary>Like StepLearn, but for the lesson of walking on foot.</summary>
    static Kind? StepAstro(Protagonist walker, Try lesson, float dt)
    {
        var pilot = Astronaut.Of(walker.SeatNo).Alive();
        float driven = pilot?.DrivenPx ?? 0;
        walker.KnowsAstro |= driven >= Cfg.astroWalkPx;
        if (walker.KnowsAstro && lesson.Armed)
        {
            lesson.Armed = false;
            GameTrace.Ev(TRACE, $"ходьба космонавта: научился (прошёл {Maths.RoundInt(driven)} пикс), гаснет навсегда");
        }
        if (walker.KnowsAstro || World.KeyLaunch || pilot is not { IsOut: true, InCutscene: false }) return null;
        if (!lesson.Armed && LearnClock(ready: true, ref lesson.Waited, Cfg.astroWalkSeconds, dt))
        {
            lesson.Armed = true;
            GameTrace.Ev(TRACE, $"ходьба космонавта: срок вышел, горит до научения (прошёл {Maths.RoundInt(driven)} пикс)");
        }
        lesson.Step(driven, dt);
        return lesson.Shown ? Kind.Walk : null;
    }
}
