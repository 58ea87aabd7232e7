using static System.FormattableString;

namespace Tarnwel;

// "--orbkilltest": creatures finish off an orb that was struck down. "--orbdie" shows such an end: again and again in a window,
// once without one.
public sealed partial class Polygon
{
    /// <summary>Seconds that the creatures have to finish off the orb.</summary>
    const float KILL_RUN = 60;

    /// <summary>
    /// Seconds after its making at which an orb is struck down (DIE_BREAK) and finished off (DIE_KILL), and the maximum seconds
    /// that its end may take from then on (DIE_RUN).
    /// </summary>
    const float DIE_BREAK = 1, DIE_KILL = 2, DIE_RUN = 40;

    const string KILL = "Проверка добивания шара: ", DIE = "Гибель шара: ";

    /// <summary>What the show does next: strike the orb down, finish it off, or wait until its end has been played.</summary>
    enum Dying { Break, Kill, Watch }

    TurretOrb killOrb;

    /// <summary>
    /// killT: seconds since the test's orb was struck down. dieT: seconds since the show's orb was made, or since it was finished off.
    /// </summary>
    float killT, dieT;
    Dying dieStep;

    /// <summary>Starts a test that ends the program, with code 1 if it fails.</summary>
    public void OrbKillTest()
    {
        if (!IsOpen || NewOrb(KILL) is not { } orb) return;
        orb.Hit(BREAK_ORB);
        ReleaseGliders();
        (killOrb, killT, test) = (orb, 0, KillStep);
    }

    void KillStep(float dt)
    {
        killT += dt;
        bool killed = !killOrb.Lives() || killOrb.Dying;
        if (!killed && killT < KILL_RUN) return;
        bool empty = turret.Lives() && turret.Orb == null;
        Log.Info(KILL + (killed
            ? Invariant($"подбитый шар добит и лопнул за {killT:F1} с, ложе пусто: {empty}. Итог: годно")
            : $"за {KILL_RUN} с подбитый шар никто не добил. Итог: плохо"));
        End(killed);
    }

    public void OrbDieStand()
    {
        if (!IsOpen || NewOrb(DIE) == null) return;
        (dieStep, dieT, test) = (Dying.Break, 0, DieStep);
    }

    void DieStep(float dt)
    {
        dieT += dt;
        var orb = turret.Alive()?.Orb;
        switch (dieStep)
        {
            case Dying.Break when orb != null && dieT >= DIE_BREAK:
                orb.Hit(BREAK_ORB);
                dieStep = Dying.Kill;
                break;
            case Dying.Kill when orb != null && dieT >= DIE_KILL:
                orb.Hit(1);
                (dieStep, dieT) = (Dying.Watch, 0);
                break;
        }
        bool over = dieStep == Dying.Watch && !Scenes.All<OrbDeath>().Any();
        if (!over && dieT < DIE_RUN) return;

        string report = over ? OrbDeath.LastReport : null;
        Log.Info(DIE + (report != null ? report + ". Итог: годно" : "действо не доиграно. Итог: плохо"));
        if (App.Batch) End(report != null);
        else OrbDieStand();
    }
}
