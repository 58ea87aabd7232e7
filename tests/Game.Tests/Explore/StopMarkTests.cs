using Tarnwel;

namespace Game.Tests.Explore;

/// <summary>The walls of secret rooms that developers set by hand: they show them with F3 and drag them.</summary>
public class StopMarkTests
{
    static string FilePath => Path.Combine(GameConfig.Folder, SecretStops.FILE);

    /// <summary>The file's rooms, each with its left and its right wall if they are set.</summary>
    static IEnumerable<string> Saved() => Json.Read<SecretStops.Book>(File.ReadAllText(FilePath)).rows
        .Select(row => $"{row.key} {(row.hasLeft ? row.left : null)} {(row.hasRight ? row.right : null)}");

    /// <summary>
    /// Walks to the left until the room's wall stops the hero. Returns his left edge, counted from the room's x.
    /// </summary>
    static float WalkToLeftWall(Explorer v, SecretCabin cabin)
    {
        v.Walk(-1, 4);
        return Tex.InkRect(v.Hero.Picture).Value.X - cabin.X;
    }

    [Fact]
    public void AGuestGetsTheHostsWallsAndTheHostStaysInHisRoom()
    {
        // The guest's own walls, which don't count in the host's party.
        SafeFile.Write(FilePath, """{"rows":[{"key":"cabin","hasLeft":true,"left":-10,"hasRight":true,"right":99}]}""");
        using var wire = new Net.Wire(hosts: false);
        var save = Json.Read<SaveData>(World.I.NetSave());
        save.world.roomStops = [new() { key = "cabin", hasLeft = true, left = -50 }];
        (save.world.inRoom, save.hero.x) = (["cabin"], Scenes.First<SecretCabin>().DoorMid);
        wire.SendParty(new SharedParty(Cheats: 0, GameConfig.StoreJson(), Json.Write(save)).Pack(), id: 1);
        wire.GoOn();
        wire.Play(10);
        Assert.Equal((true, -50f, false), (SecretStops.Left("cabin", out float left), left, SecretStops.Right("cabin", out _)));
        Assert.Equal(-50, Json.Read<SaveData>(World.I.NetSave()).world.roomStops.Single().left);

        // The guest's view shows the street. The room and the host's body are on the layer of the host's view alone, 24. That of
        // the guest's is 25.
        var room = Scenes.First<SecretCabin>().Object.Find("inside");
        Assert.Equal((24, 24, 25), (room.Layer, World.I.hero.Object.Layer, Secrets.StreetFront(out _)));
    }

    /// <summary>
    /// The first save sets aside a file that couldn't be read. The others keep the walls that another copy of the game, or an
    /// editor, has set meanwhile.
    /// </summary>
    [Fact]
    public void ADraggedWallIsKeptAndSoIsWhatElseTheFileHolds()
    {
        const string TORN = """{"rows":[{"key":"lab","hasLeft":tr""";
        SafeFile.Write(FilePath, TORN);
        using (var v = new Explorer("--secret"))
        {
            var cabin = Scenes.First<SecretCabin>();
            v.PassDoor(cabin.Guests);
            Assert.Contains("не прочитать", Assert.Single(v.Party.TakeErrors()));
            v.Party.Seconds(3);

            var mouse = Devices.AddVirtualMouse("Mouse");
            Devices.AddVirtualKeyboard("Keyboard").SetState(Key.F3);
            void Point(float x, bool left = false, bool right = false)
            {
                var at = v.World.ViewCamera(0).ToScreen(new(cabin.X + x, 30));
                mouse.SetState(new(at.X, at.Y), default, left, right);
                v.Party.Frames(2);
            }
            void Drag(float from, float to)
            {
                Point(from);
                Point(from, left: true);
                Point(to, left: true);
                Point(to);
            }
            // The line of the left wall stands near −89.
            Drag(-89, -60);
            Assert.Equal(TORN, File.ReadAllText(FilePath + ".broken"));

            SafeFile.Write(FilePath,
                """{"rows":[{"key":"cabin","hasRight":true,"right":99},{"key":"lab","hasLeft":true,"left":-77}]}""");
            Drag(-60, -40);
            Assert.True(SecretStops.Left("cabin", out float left));
            Assert.Equal([$"cabin {left} 99", "lab -77 "], Saved());
            Point(-40, right: true);
            Assert.Equal(["cabin  99", "lab -77 "], Saved());
            Point(-40);
            Drag(-89, -40);
            foreach (var device in Devices.All.ToArray()) Devices.Remove(device);
        }
        using (var v = new Explorer("--secret"))
        {
            var cabin = Scenes.First<SecretCabin>();
            v.PassDoor(cabin.Guests);
            Assert.InRange(WalkToLeftWall(v, cabin), -41, -20);
        }
    }
}
