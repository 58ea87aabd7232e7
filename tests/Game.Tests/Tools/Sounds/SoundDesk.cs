using System.Diagnostics;
using Tarnwel;

namespace Game.Tests.Tools.Sounds;

/// <summary>A developer with a mouse before the sound designer's page, scrolled to one sound.</summary>
sealed class SoundDesk : IDisposable
{
    public readonly Party Party;
    readonly Mouse mouse = Devices.AddVirtualMouse("Mouse");
    readonly SettingsMenu menu;
    readonly string sound;

    public SoundDesk(string sound)
    {
        this.sound = sound;
        Party = new("--seed=5", "--settings");
        Party.Seconds(2);
        menu = Scenes.All<SettingsMenu>().Single();
        menu.OpenSound(sound);
        Party.Frames(30);
    }

    UiObject Page => (UiObject)menu.Overlay.Find("window/main/viewport/content");
    public UiObject Row => (UiObject)Page.Find(sound + "/row");
    public UiObject Knobs => (UiObject)Page.Find("knobs");
    public UiObject Popup(string name) => (UiObject)menu.Overlay.Find(name);

    static IEnumerable<Label> Labels(UiObject on) => on.GetAll<Label>().Where(l => l.Object.ActiveInTree);
    public bool Says(UiObject on, string text) => Labels(on).Any(l => l.Text == text);

    /// <summary>The button with this icon.</summary>
    public SceneObject Icon(UiObject on, string icon) => Labels(on).First(l => l.Text == icon && l.Object.Parent.Get<Button>() != null).Object.Parent;

    /// <summary>The button with this word, wherever it is.</summary>
    public SceneObject Word(string word) => Labels(menu.Overlay).Last(l => l.Text == word).Object.Parent;

    /// <param name="share">Where along its width.</param>
    public void Click(SceneObject thing, bool right = false, float share = 0.5f)
    {
        var box = (UiObject)thing;
        var at = box.ToWorld(box.Rect.Min + box.Rect.Size * new Vector2(share, 0.5f));
        for (int i = 0; i < 3; i++)
        {
            mouse.Queue(at, default, i == 1 && !right, i == 1 && right);
            Party.Frames(2);
        }
        // A popup doesn't take a click that follows too soon.
        Party.Frames(20);
    }

    /// <summary>For another program, which knows nothing of this one's frames.</summary>
    public void Wait(Func<bool> done)
    {
        var watch = Stopwatch.StartNew();
        while (!done())
        {
            Assert.True(watch.Elapsed.TotalSeconds < 60, "The sound program doesn't answer.");
            Thread.Sleep(10);
            Party.Frames();
        }
        Party.Frames(5);
    }

    public void Dispose() => Party.Dispose();
}
