using System.Diagnostics;
using Game.Tests.Ui;
using Tarnwel;

namespace Game.Tests.Tools.Sounds;

/// <summary>A developer with a mouse at the sound designer's page, scrolled to one sound.</summary>
sealed class SoundDesk : IDisposable
{
    readonly MenuDesk desk = new("--settings");
    readonly string sound;

    public SoundDesk(string sound)
    {
        this.sound = sound;
        Open();
    }

    /// <summary>The settings window; each world has its own.</summary>
    static SettingsMenu Menu => World.I.Menu;

    public void Open()
    {
        Menu.OpenSound(sound);
        Frames(30);
    }

    public UiObject Page => (UiObject)Menu.Overlay.Find("window/main/viewport/content");
    public UiObject Row => (UiObject)Page.Find(sound + "/row");

    /// <summary>The back of the sound's first variant. A click beside the buttons on it opens the variant's knobs.</summary>
    public UiObject Plate => (UiObject)Row.Find("block/plate");
    public UiObject Knobs => (UiObject)Page.Find("knobs");
    public UiObject Popup(string name) => (UiObject)Menu.Overlay.Find(name);

    /// <summary>A thing on the playlist.</summary>
    public UiObject Listed(string name) => Popup("plShade/plPanel/plView/plContent/" + name);

    static IEnumerable<Label> Labels(UiObject on) => on.GetAll<Label>().Where(l => l.Object.ActiveInTree);
    public bool Says(UiObject on, string text) => Labels(on).Any(l => l.Text == text);

    /// <summary>The button with this icon.</summary>
    public UiObject Icon(UiObject on, string icon) =>
        (UiObject)Labels(on).First(l => l.Text == icon && l.Object.Parent.Get<Button>() != null).Object.Parent;

    /// <summary>The button with this word, wherever it is.</summary>
    public UiObject Word(string word) => (UiObject)Labels(Menu.Overlay).Last(l => l.Text == word).Object.Parent;

    /// <param name="share">where along the thing's width, from 0 to 1</param>
    public void Click(UiObject thing, float share = 0.5f)
    {
        desk.Click(thing, thing.Rect.X + share * thing.Rect.W, thing.Rect.Center.Y);
        Frames(2);
    }

    public void OpenKnobs() => Click(Plate, share: 0.9f);

    public void RightClick(UiObject thing)
    {
        desk.RightClickOn(thing);
        Frames(2);
    }

    /// <summary>Turns the wheel over the page, and waits until that stands still.</summary>
    public void Scroll(float notches) => desk.Wheel((UiObject)Page.Parent, notches);

    public void Drag(UiObject thing, UiObject onto, float share = 0.5f)
    {
        Vector2 from = thing.ToWorld(thing.Rect.Center),
            to = onto.ToWorld(new(onto.Rect.X + share * onto.Rect.W, onto.Rect.Center.Y));
        desk.Point(from);
        desk.Point(from, down: true);
        desk.Point((from + to) / 2, down: true);
        desk.Point(to, down: true);
        desk.Point(to);
        Frames(2);
    }

    /// <summary>Waits for another program, which knows nothing of this one's frames.</summary>
    public void Wait(Func<bool> done)
    {
        var watch = Stopwatch.StartNew();
        while (!done())
        {
            Assert.True(watch.Elapsed.TotalSeconds < 60, "The sound program doesn't answer.");
            Thread.Sleep(10);
            Frames(1);
        }
        Frames(5);
    }

    public void Frames(int count) => desk.Party.Frames(count);
    public void AssertCostsNoMemory() => desk.AssertCostsNoMemory();
    public void Dispose() => desk.Dispose();
}
