namespace Tarnwel;

/// <summary>
/// Tries the shortcut past the tutorial: boosts the hero into the pile of rubble to the right of the base, logs what happens, and
/// ends the program.
/// </summary>
public sealed class SkipTest : Component
{
    /// <summary>Pixels from the pile at which the hero starts; with "--skipfar" he starts from where he is.</summary>
    const float RUN_UP = 200;

    /// <summary>Seconds between two lines in the log, and of the whole test.</summary>
    const float LOG_EVERY = 0.25f, LASTS = 10;

    /// <summary>Seconds since the test began, −1 before that.</summary>
    float t = -1;

    /// <summary>Seconds until the next line.</summary>
    float logT;

    [OnStart(SceneStart.After)]
    static void Run()
    {
        if (App.Args.Contains("--skiptest")) new SceneObject("SkipTest").Add<SkipTest>();
    }

    protected override void OnFrame()
    {
        if (!World.I.Lives() || BootLoop.Running || World.I.hero.Alive() is not { } hero) return;
        var pile = Blockade.All.FindLast(static one => one.Side > 0);
        if (t < 0)
        {
            if (pile == null)
            {
                Log.Warn("Пропуск-проба: справа нет завала");
                App.Quit(1);
                return;
            }
            t = 0;
            if (!App.Args.Contains("--skipfar")) hero.X = pile.HeroStop - RUN_UP;
            (GameInput.ForcedAxis, GameInput.ForcedBoost) = (1, true);
        }
        t += Time.Delta;
        logT -= Time.Delta;
        if (logT <= 0)
        {
            logT = LOG_EVERY;
            Report(hero, pile);
        }
        if (t > LASTS) App.Quit();
    }

    void Report(Protagonist hero, Blockade pile) =>
        Log.Info($"Пропуск-проба {t:0.00} с: x={hero.X:0.0}{(pile == null ? "" : $" стоп={pile.HeroStop:0.0}")} " +
            $"буст={hero.Boosting} запас={hero.BoostLeft:0.00} машина={hero.Machine} " +
            $"ось={GameInput.First.Axis(withMouse: false)} " +
            $"нос={Blockade.Nosed(hero.X) != null} обучение={World.I.TutorialRunning}" +
            (pile == null ? "" : $" куча: рушится={pile.Falling} открыта={pile.Open}"));
}
