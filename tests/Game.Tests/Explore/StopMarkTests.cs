using Tarnwel;

namespace Game.Tests.Explore;

/// <summary>The walls of secret rooms that developers set by hand: they show them with F3 and drag them.</summary>
public class StopMarkTests
{
    static string FilePath => Path.Combine(GameConfig.Folder, SecretStops.FILE);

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

    [Fact]
    public void ADraggedWallIsKeptAndAFileThatCouldNotBeReadIsSetAside()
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
            // The line of the left wall stands near −89 and is dragged to −40.
            foreach (var (x, held) in ((float, bool)[])[(-89, false), (-89, true), (-40, true), (-40, false)])
            {
                var at = v.World.ViewCamera(0).ToScreen(new(cabin.X + x, 30));
                mouse.SetState(new(at.X, at.Y), left: held);
                v.Party.Frames(2);
            }
            foreach (var device in Devices.All.ToArray()) Devices.Remove(device);
            Assert.Equal(TORN, File.ReadAllText(FilePath + ".broken"));
        }
        using (var v = new Explorer("--secret"))
        {
            var cabin = Scenes.First<SecretCabin>();
            v.PassDoor(cabin.Guests);
            Assert.InRange(WalkToLeftWall(v, cabin), -41, -20);
        }
    }
}
