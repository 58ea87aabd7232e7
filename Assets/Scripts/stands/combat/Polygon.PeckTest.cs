using static System.FormattableString;

namespace Tarnwel;

// "--pecktest": gliders peck a turret's orb, wherever it stands and even if somebody stands in front of it, and its hit points
// stay visible.
public sealed partial class Polygon
{
    /// <summary>Maximum seconds that a run waits for its gliders to leave.</summary>
    const float PECK_RUN_MAX = 60;

    /// <summary>In the last run, a robot stands this many pixels in front of the turret.</summary>
    const float PECK_BAIT = 100;

    /// <summary>The bar of the orb's hit points must be visible in more than this percentage of the frames.</summary>
    const int PECK_BAR_LEAST = 94;

    /// <summary>
    /// Where the turret stands in each run, seen from the base: beyond a row of robots, in front of the wall, and there with a
    /// robot ahead of it.
    /// </summary>
    static readonly string[] PECK_RUNS = ["за строем машин", "как в игре, впереди стены", "машина перед турелью"];

    readonly List<string> peckLog = [];
    List<Enemy> peckFlock;

    /// <summary>peckRun: index in PECK_RUNS. The others: frames of all runs, and those in which the bar was visible.</summary>
    int peckRun, peckFrames, peckBarFrames;

    /// <summary>Seconds of this run.</summary>
    float peckT;

    /// <summary>Whether all runs so far have gone well.</summary>
    bool peckGood;

    /// <summary>Starts a test that ends the program, with code 1 if it fails.</summary>
    public void PeckTest()
    {
        if (!IsOpen) return;
        Cheats.ShowHp = true;
        SetOrder(Duty.Hold);
        Bait(-225);
        Bait(-195);
        peckLog.Clear();
        (peckRun, peckFrames, peckBarFrames, peckGood, test) = (0, 0, 0, true, PeckStep);
        BeginPeckRun();
    }

    /// <summary>Places a robot that never shoots, and that the gliders might peck instead of the orb.</summary>
    void Bait(float x) => Gunner(x).HoldFire = true;

    void BeginPeckRun()
    {
        if (peckRun == 0) AddTurret();
        else AddTurretAsInGame();
        if (OrbOrFail("Проверка клевка: ") == null) return;
        if (peckRun == PECK_RUNS.Length - 1) Bait(turret.X + PECK_BAIT);
        (peckFlock, peckT) = (ReleaseGliders(), 0);
    }

    void PeckStep(float dt)
    {
        peckFrames++;
        peckT += dt;
        if (HpView.OrbBars > 0) peckBarFrames++;
        bool linger = peckFlock.Exists(static glider => glider.Lives() && glider.State != Enemy.St.Flee);
        if (linger && peckT < PECK_RUN_MAX) return;

        var orb = turret.Alive()?.Orb;
        int pecks = orb?.Pecks ?? 0, flock = peckFlock.Count;
        bool listed = orb != null && roster.Orbs.Contains(orb);
        peckLog.Add(Invariant($"{PECK_RUNS[peckRun]} (шар x {orb?.X ?? float.NaN:F0}) — клевков {pecks} из {flock}") +
            (listed ? "" : ", шара НЕТ в списке площадки") + (linger ? $", не все улетели за {PECK_RUN_MAX} с" : ""));
        peckGood &= listed && pecks >= flock;
        foreach (var glider in peckFlock)
            if (glider.Lives()) glider.Vanish();
        if (++peckRun < PECK_RUNS.Length) BeginPeckRun();
        else PeckVerdict();
    }

    void PeckVerdict()
    {
        int share = Maths.RoundInt(peckBarFrames * 100f / peckFrames);
        bool good = peckGood && share > PECK_BAR_LEAST;
        Log.Info($"Проверка клевка (№106, №107): {string.Join("; ", peckLog)}. " +
            $"Полоска жизни над шаром — в {share}% кадров. Итог: {(good ? "годно" : "НЕ ГОДНО")}");
        End(good);
    }
}
