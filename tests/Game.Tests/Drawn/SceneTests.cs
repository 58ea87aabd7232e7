using System.Text.RegularExpressions;
using Tarnwel;

namespace Game.Tests.Drawn;

/// <summary>
/// Pictures get repainted and worlds get fuller, so no frame is compared with an old one. A scene is drawn with its subject
/// and without it: the pixels that change are the subject's.
/// </summary>
public class SceneTests
{
    /// <summary>Frames that are drawn before the picture is taken, for whatever waits until it is seen.</summary>
    const int WARM_FRAMES = 3;

    /// <summary>WAIT_SECONDS: how long a scene may take to begin. BESIDE: pixels from its subject to a visiting hero.</summary>
    const float WAIT_SECONDS = 60, BESIDE = 110;

    public static TheoryData<string> Names => [.. SceneTable.ALL.Select(scene => scene.Name)];

    [Theory]
    [MemberData(nameof(Names))]
    public void ASceneShowsItsSubject(string scene)
    {
        var row = Assert.Single(SceneTable.ALL, row => row.Name == scene);
        string[] keys = row.Keys.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        using var window = new WindowParty(row.Keys.Contains("--seed=") ? keys : ["--seed=5", .. keys]);
        // What is shown by real time, as a screen that slides in, would be further on a slow machine than on a fast one.
        RealClock.Locked = true;
        Play(window, row);

        // Two photos of the same moment: what differs between them isn't the subject's doing.
        Photo twin = window.Take(), with = window.Take();
        string file = with.Keep(scene);
        Assert.False(with.Blank, $"The frame is blank: {file}");

        var subject = SubjectOf(row, window.World);
        var camera = Camera.Main;
        // A widget's place is on the screen already.
        var at = subject.Get<Graphic>().Lives() ? new(subject.Position, 0) : camera.ToScreen(subject.Position);
        // Shapes of the painter can't be hidden with their subject, so such a subject is made to stop drawing them.
        row.Off?.Invoke(window.World);
        var own = with.Changes(window.Take(() => HideFromAll(subject)), twin);
        int pixels = own.WhiteNear(new(at.X, at.Y), row.Reach * camera.PixelHeight / (2 * camera.HalfHeight));
        Console.WriteLine($"Scene {scene}: its subject draws {pixels} pixels");
        if (pixels < row.Pixels)
            Assert.Fail($"'{subject.Name}' draws {pixels} pixels near {at.X:0}, {at.Y:0}, not {row.Pixels}:\n" +
                $"{file}, {own.Keep(scene + ".subject")}");
    }

    static void Play(WindowParty window, Scene row)
    {
        var (party, world) = (window.Party, window.World);
        row.Begin?.Invoke(world);
        if (row.Until != null) party.Until(() => row.Until(world), WAIT_SECONDS, "what the scene waits for");
        party.Frames(row.Ticks);
        if (row.Visit) SceneTable.GoTo(world, SubjectOf(row, world).Position.X - BESIDE);
        window.Draws = true;
        party.Frames(WARM_FRAMES);
    }

    static SceneObject SubjectOf(Scene row, World world)
    {
        object subject = row.Subject(world);
        var found = subject as SceneObject ?? (subject as Component).Alive()?.Object;
        Assert.True(found.Lives(), "The scene's subject isn't there.");
        return found;
    }

    /// <summary>Hides a thing also from cameras for which the game places it anew, as it does with far land.</summary>
    static void HideFromAll(SceneObject subject)
    {
        Hide(subject);
        Camera.Before += _ => Hide(subject);
    }

    /// <summary>Hides a thing but leaves its lamps on: light on other things is no picture of it.</summary>
    static void Hide(SceneObject subject)
    {
        foreach (var picture in subject.GetAll<Renderer>()) picture.Enabled = false;
        foreach (var widget in subject.GetAll<Graphic>()) widget.Enabled = false;
    }

    /// <summary>What lacks its material is drawn as a plain sprite, and nothing says so.</summary>
    [Fact]
    public void EveryMaterialThatTheGameNamesIsThere()
    {
        var named = Directory.EnumerateFiles(Project.In("Assets", "Scripts"), "*.cs", SearchOption.AllDirectories)
            .SelectMany(file => Regex.Matches(File.ReadAllText(file), "\"(Materials/\\w+)\""))
            .Select(name => name.Groups[1].Value);
        Assert.All(named.Distinct(), name => Assert.NotNull(Assets.Load<Material>(name)));
    }
}
