using Game.Tests.Drawn;
using Tarnwel;

namespace Game.Tests.Tools.Effects;

public class EffectFilmTests
{
    /// <summary>Pictures that are taken of each effect, and pixels of it that the best one shows at least.</summary>
    const int LOOKS = 8, LEAST_PIXELS = 12;

    static Camera Eye => Scenes.Find("FxStage").Find("fxEye").Get<Camera>();

    static Photo TakePhoto()
    {
        var copy = new Texture(1, 1);
        Assert.True(Eye.Render() && Eye.Target.ReadInto(copy));
        return Photo.Of(copy);
    }

    /// <summary>Number of pixels in which two pictures differ.</summary>
    static int Differ(Photo one, Photo other) => one.Changes(other, one).Pixels.Count(static p => p.R == 255);

    static UiObject Page => (UiObject)Scenes.Find("World").Find("SettingsMenu/root/window/main/effects");

    static void Press(string text) => Page.GetAll<Label>().First(label => label.Text == text).Object.GetAbove<Button>().Click();

    static WindowParty OpenEffects()
    {
        Prefs.Set("settings.page", "#fx");
        var window = new WindowParty(["--seed=5", "--peace"]);
        window.World.Menu.Open();
        window.Party.Frames(2);
        return window;
    }

    /// <summary>
    /// The film is the view of the effect designer's stage, where effects play while the game waits. One that repeats is looked
    /// at in the first seconds of its second run, which uses parts of the first one again. Its best picture is kept.
    /// </summary>
    [Fact]
    public void EveryEffectIsSeenInTheFilm()
    {
        using var window = OpenEffects();
        var rows = Page.Find("list/viewport/content");
        List<string> unseen = [];
        for (int i = 0; i < FxKit.Items.Count; i++)
        {
            foreach (var smoke in Scenes.All<Motes>()) smoke.Object.DiscardNow();
            var item = FxKit.Items[i];
            rows.Children.Where(row => row.Name == "row").ElementAt(i).Get<Button>().Click();
            var empty = TakePhoto();
            // Flames burn on for an hour before they are lit again.
            bool repeats = item.Beat < 60;
            if (repeats) window.Party.Seconds(item.Beat);
            int most = 0;
            for (int look = 0; look < LOOKS; look++)
            {
                window.Party.Seconds(Math.Min(item.Beat, 3) / (LOOKS + 1));
                var now = TakePhoto();
                int seen = Differ(empty, now);
                if (seen <= most) continue;
                most = seen;
                now.Keep($"effect {i + 1:00}");
            }
            if (most < LEAST_PIXELS) unseen.Add($"{item.Title}: {most}");
        }
        Assert.Empty(unseen);
        // The drone on its flames goes as soon as another effect is chosen.
        Assert.Empty(Scenes.All<FlamePreview>());
    }

    /// <summary>A hologram fades in, so at first it shows nothing.</summary>
    [Fact]
    public void NothingOfAnExplosionHangsInTheNextEffect()
    {
        using var window = OpenEffects();
        Photo Begin(string effect, float seconds)
        {
            Press(effect);
            window.Party.Seconds(seconds);
            return TakePhoto();
        }
        // A click on the speed's button chooses the next one: after a half comes a quarter.
        Press("×1");
        Press("½");
        Begin("Голограмма железа", 0.02f);
        var empty = Begin("Голограмма спирали", 0.02f);
        foreach (string effect in new[] { "Взрыв машины", "Большой взрыв", "Искры сварки", "Ветер по машине" })
        {
            Begin(effect, 2);
            Assert.InRange(Differ(empty, Begin("Голограмма спирали", 0.02f)), 0, LEAST_PIXELS);
        }
    }

    [Fact]
    public void AKnobShowsAHologramAgainThatIsOver()
    {
        using var window = OpenEffects();
        Press("петля");
        Press("Голограмма спирали");
        window.Party.Seconds(9);
        var over = TakePhoto();
        Page.Find("knobs").GetAll<Slider>()[0].Value = 5;
        window.Party.Seconds(2);
        Assert.InRange(Differ(over, TakePhoto()), LEAST_PIXELS, int.MaxValue);
    }

    /// <summary>The three effects below are drawn frame by frame, and would blink or blow for ever.</summary>
    [Fact]
    public void AnEffectIsShownOnceWhenItsRepeatsAreSwitchedOff()
    {
        using var window = OpenEffects();
        Press("петля");
        Press("Голограмма спирали");
        window.Party.Seconds(9);
        var empty = TakePhoto();
        foreach (string effect in new[] { "Дульная вспышка", "Луч энергии", "Ветер по машине" })
        {
            Press(effect);
            window.Party.Seconds(FxKit.Items.First(item => item.Title == effect).Beat + 0.55f);
            Assert.InRange(Differ(empty, TakePhoto()), 0, LEAST_PIXELS);
        }
    }
}
