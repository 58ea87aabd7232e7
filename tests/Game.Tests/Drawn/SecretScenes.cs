using Tarnwel;

namespace Game.Tests.Drawn;

/// <summary>Set-ups of the scenes in secret rooms and beside the sand oracle.</summary>
static class SecretScenes
{
    /// <summary>Puts the hero into a room, "fromDoor" pixels to the right of its door.</summary>
    public static void Into(World w, SecretGuests room, float fromDoor)
    {
        w.hero.X = room.DoorX + fromDoor;
        w.SnapCamera(w.hero.X, zoom: false);
        SecretGuests.Resume([room.Key]);
    }

    public static void IntoCabin(World w) => Into(w, Scenes.First<SecretCabin>().Guests, -30);
    public static void IntoForest(World w) => Into(w, Scenes.First<SecretForest>().Guests, 70);
    public static void IntoGlass(World w) => Into(w, w.glassworks.Secret.Guests, 180);
    public static void IntoHangar(World w) => Into(w, w.Hq.Hangar.Guests, 60);

    public static void ToOracle(World w)
    {
        w.hero.X = w.sandOracle.X - 115;
        w.SnapCamera(w.hero.X, zoom: false);
    }
}
