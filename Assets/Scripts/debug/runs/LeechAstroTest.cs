using System.Globalization;

namespace Tarnwel;

/// <summary>
/// Tries the creatures that leap at the pilot on foot: he climbs out, and leeches or frogs come at him, one after the other. Logs
/// where he and they are. Without a window it ends by itself, and fails if no creature has come.
/// </summary>
public sealed class LeechAstroTest : Component
{
    /// <summary>Pixels to the right of the pilot at which creatures appear.</summary>
    const float AHEAD = 160;

    /// <summary>Seconds from one creature until the next may appear.</summary>
    const float PAUSE = 2;

    /// <summary>Seconds between two lines in the log, and of the whole test.</summary>
    const float LOG_EVERY = 0.25f, LASTS = 14;

    /// <summary>Maximum seconds to wait for a world with a hero.</summary>
    const float PATIENCE = 60;

    /// <summary>Seconds since the pilot began to climb out, −1 before that.</summary>
    float t = -1;

    /// <summary>Seconds until the next line, and until the next creature may come.</summary>
    float logT, nextT;

    /// <summary>Real seconds that the test has waited for a world.</summary>
    float waited;

    /// <summary>Name of the kind of creature, as the raids' catalogue has it.</summary>
    string kind;
    Enemy foe;

    /// <summary>Whether any creature has come.</summary>
    bool came;

    [OnStart(SceneStart.After)]
    static void Run()
    {
        bool frog = LaunchKeys.Has("--frogastro");
        if (frog || LaunchKeys.Has("--leechastro"))
            new SceneObject("LeechAstroTest").Add<LeechAstroTest>().kind = frog ? "Лягушка" : "Пиявка";
    }

    protected override void OnFrame()
    {
        if (!World.I.Lives() || BootLoop.Running || !World.I.hero.Lives())
        {
            if (App.Batch && (waited += Time.RealDelta) > PATIENCE) App.Quit(1);
            return;
        }
        if (t < 0)
        {
            AstroEscape.ExitWalker(World.I);
            t = 0;
            return;
        }
        Step(World.I, Time.Delta);
        if (App.Batch && t > LASTS) App.Quit(came ? 0 : 1);
    }

    void Step(World w, float dt)
    {
        (t, nextT, logT) = (t + dt, nextT - dt, logT - dt);
        if (!foe.Lives() || foe.Hp <= 0) foe = null;
        if (foe == null && nextT <= 0 && Astronaut.Out && w.HeroInSight is { } body)
        {
            foe = Spawn(w, body.X + AHEAD);
            nextT = PAUSE;
            if (LaunchKeys.Has("--astrowalk")) GameInput.ForcedAxis = 1;
        }
        if (logT > 0) return;
        logT = LOG_EVERY;
        Report(w);
    }

    void Report(World w) => Log.Info(string.Create(CultureInfo.InvariantCulture,
        $"Прыгун-проба {t:0.00} с: космонавт x={w.HeroBody.X:0.0} виден={w.HeroInSight != null}") +
        (foe == null ? "" : string.Create(CultureInfo.InvariantCulture, $" {kind} x={foe.X:0.0} y={foe.Pos.Y:0.0}")));

    Enemy Spawn(World w, float x)
    {
        if (RaidPlan.Breeds.FirstOrDefault(breed => breed.Name == kind) is not { } breed)
        {
            Log.Warn($"Прыгун-проба: породы «{kind}» нет в каталоге");
            return null;
        }
        var creature = breed.Make();
        RaidPlan.Dress(creature, new() { Breed = breed, Gear = breed.Beast.Gears.FirstOrDefault() });
        w.Hatch(creature, side: 1).X = x;
        came = true;
        Log.Info($"Прыгун-проба: {kind} вышла в x={Maths.RoundInt(x)}");
        return creature;
    }
}
