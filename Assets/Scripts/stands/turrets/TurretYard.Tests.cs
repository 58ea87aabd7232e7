using static System.FormattableString;

namespace Tarnwel;

// "--orbfixtest" and "--orbwreck": an orb is broken, or blown out of its seat, and must be whole in it again before the time
// is up. If it isn't, the program ends with code 1; in a window, "--orbwreck" begins again instead.
public sealed partial class TurretYard
{
    /// <summary>
    /// FIX_TEST_MAX, WRECK_MAX: most seconds for the repairs. TELL_EVERY: seconds between two lines in the log.
    /// </summary>
    const float FIX_TEST_MAX = 120, WRECK_MAX = 180, TELL_EVERY = 5;

    /// <summary>Values of wreckT at which the orb is broken, the orb is blown away, and the next round begins.</summary>
    const float BREAK_AT = 1, BLOW_AT = 2, AGAIN_AFTER = 3;

    /// <summary>Damage that breaks any orb.</summary>
    const float BREAK_ORB = 1_000_000;

    const string FIX = "Проверка починки шара: ", WRECK = "Обломок шара: ";

    /// <summary>Waits until the orb is broken, until it is blown out of its seat, until it is whole in it again, and a pause.</summary>
    enum WreckTest { Break, Blow, Repair, Rest }

    bool fixTest, wreckTest;

    /// <summary>Seconds since the orb was broken, and until the next line in the log.</summary>
    float fixT, fixLogT;

    WreckTest wreckStep;
    TurretOrb wreckOrb;

    /// <summary>
    /// wreckT: seconds since Break, Repair or Rest began; Blow counts on from Break. wreckLogT: seconds until the next line in
    /// the log.
    /// </summary>
    float wreckT, wreckLogT;

    /// <summary>Seconds since this round began; new orbs in place of lost ones don't make it longer.</summary>
    float wreckRound;

    public void OrbFixTest()
    {
        if (!IsOpen) return;
        ArmTurret();
        if (turret.Orb is not { Seated: true } seated)
        {
            Log.Error(FIX + "шара в ложе нет");
            App.Quit(1);
            return;
        }
        seated.Hit(BREAK_ORB);
        (fixTest, fixT, fixLogT) = (true, 0, 0);
    }

    void FixStep(float dt)
    {
        fixT += dt;
        fixLogT -= dt;
        if (fixLogT <= 0)
        {
            fixLogT = TELL_EVERY;
            var repairman = w.Robots.Find(static robot => robot.Lives() && robot.Job == Robot.Role.Repairman);
            Log.Info(Invariant($"{FIX}t={fixT:F0} шар {Tell(turret.Orb)}, ремонтник {Tell(repairman)}"));
        }
        bool whole = turret.Orb is { Broken: false };
        if (!whole && fixT < FIX_TEST_MAX) return;
        Log.Info(whole
            ? Invariant($"{FIX}починен за {fixT:F0} с. Итог: годно")
            : Invariant($"{FIX}НЕ починен за {FIX_TEST_MAX} с. Итог: плохо"));
        fixTest = false;
        App.Quit(whole ? 0 : 1);
    }

    string Tell(TurretOrb o) => o == null ? "нет" : Invariant($"{(o.Broken ? "подбит" : "цел")}@{o.X:F0}") +
        (o.NeedsFix ? " ждёт" : "") + (o.Fixer != null ? " занят" : "") + (w.Orbs.Contains(o) ? "" : " НЕ в списке");

    static string Tell(Robot r) => r == null ? "нет" : Invariant($"{r.X:F0}") +
        (r.JobOrbFix != null ? " шар" : "") + (r.JobRepair != null ? " стена" : "") + (r.JobLab != null ? " завал" : "") +
        (r.JobHeap != null ? " куча" : "") + (r.JobOrbDig != null ? " откопка" : "");

    public void OrbWreckStand()
    {
        if (!IsOpen) return;
        BeginRound();
        wreckTest = true;
    }

    void BeginRound()
    {
        ArmTurret();
        (wreckStep, wreckOrb, wreckT, wreckLogT, wreckRound) = (WreckTest.Break, turret.Orb, 0, 0, 0);
    }

    void WreckStep(float dt)
    {
        wreckT += dt;
        wreckRound += dt;
        if (wreckStep is WreckTest.Blow or WreckTest.Repair)
        {
            if (wreckRound >= BLOW_AT + WRECK_MAX)
            {
                EndRound(Invariant($"за {WRECK_MAX} с не вернулся в ложе. Итог: плохо"), passed: false);
                return;
            }
            // A lost orb is replaced, and the new one is broken in turn.
            if (!wreckOrb.Lives())
            {
                ArmTurret();
                (wreckStep, wreckT) = (WreckTest.Break, 0);
            }
        }
        switch (wreckStep)
        {
            case WreckTest.Break when wreckT >= BREAK_AT: Break(); break;
            case WreckTest.Blow when wreckT >= BLOW_AT:
                // Any hit blows a broken orb out of its seat.
                wreckOrb.Hit(dmg: 1);
                (wreckStep, wreckT, wreckLogT) = (WreckTest.Repair, 0, 0);
                break;
            case WreckTest.Repair: Watch(dt); break;
            case WreckTest.Rest when wreckT >= AGAIN_AFTER: BeginRound(); break;
        }
    }

    void Break()
    {
        wreckOrb = turret.Orb;
        if (wreckOrb == null)
        {
            Log.Error(WRECK + "шара в ложе нет");
            wreckTest = false;
            if (App.Batch) App.Quit(1);
            return;
        }
        wreckOrb.Hit(BREAK_ORB);
        wreckStep = WreckTest.Blow;
    }

    void Watch(float dt)
    {
        wreckLogT -= dt;
        if (wreckLogT <= 0)
        {
            wreckLogT = TELL_EVERY;
            Log.Info(Invariant($"{WRECK}t={wreckT:F0} {wreckOrb.Report()}{(wreckOrb.Fixer != null ? ", ремонтник варит" : "")}"));
        }
        if (wreckOrb is { Seated: true, Broken: false } && turret.Orb == wreckOrb)
            EndRound(Invariant($"взорван, заварен и снова в ложе за {wreckT:F0} с. Итог: годно"), passed: true);
    }

    /// <summary>Ends the program without a window. With one, the next round begins, to be looked at.</summary>
    void EndRound(string verdict, bool passed)
    {
        Log.Info(WRECK + verdict);
        (wreckStep, wreckT) = (WreckTest.Rest, 0);
        if (!App.Batch) return;
        wreckTest = false;
        App.Quit(passed ? 0 : 1);
    }
}
