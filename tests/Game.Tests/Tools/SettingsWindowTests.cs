using Game.Tests.Ui;
using Tarnwel;

namespace Game.Tests.Tools;

public sealed class SettingsWindowTests
{
    static UiObject Part(string path) => (UiObject)Scenes.Find("SettingsMenu").Find("root/window/" + path);
    static string Title => Part("main/label").Get<Label>().Text;

    static UiObject Entry(string title) => (UiObject)Part("side/sectionsView/sections").Children
        .First(item => item.GetAll<Label>().Any(label => label.Text == title));

    [Fact]
    public void Probe()
    {
        using var desk = new MenuDesk();
        desk.Press(Key.Backspace);
        desk.Party.Frames(5);
        Assert.True(desk.Party.World.SettingsOpen);
        foreach (string name in Part("side/sectionsView/sections").Children.Select(i => i.GetAll<Label>()[^1].Text).ToArray())
        {
            var now = Entry(name);
            long bytes = GC.GetAllocatedBytesForCurrentThread();
            var watch = System.Diagnostics.Stopwatch.StartNew();
            now.Get<Button>().Click();
            double click = watch.Elapsed.TotalMilliseconds;
            double mb = (GC.GetAllocatedBytesForCurrentThread() - bytes) / 1e6;
            watch.Restart();
            desk.Party.Frames(1);
            double frame = watch.Elapsed.TotalMilliseconds;
            desk.Party.Frames(30);
            bytes = GC.GetAllocatedBytesForCurrentThread();
            desk.Party.Frames(10);
            long idle = (GC.GetAllocatedBytesForCurrentThread() - bytes) / 10;
            Console.WriteLine($"PROBE {name} {Title}: {click:0.0} ms, {mb:0.0} MB, frame {frame:0.0} ms, idle {idle} B");
        }
        Assert.Fail("probe");
    }
}
