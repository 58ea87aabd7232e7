using System.Collections;

namespace Tarnwel;

// Photographs the last frame on the platform, without the two things that go on moving over the photo.
public sealed partial class FlightCover
{
    /// <summary>Names of the two looped sounds: the ribbons' hum, and the bar on the pod's small screen.</summary>
    const string HUM = "blight_ambience", BAR = "loader_bar";

    /// <summary>View camera of this machine's player.</summary>
    static Camera WorldEye => World.I.Alive()?.ViewCamera(World.OwnSeat).Alive();

    /// <summary>Takes the photo as this frame is drawn.</summary>
    /// <param name="span">This load's share of the progress on the small screen: less than 1 if another load follows.</param>
    public static IEnumerator Shoot(World w, ShuttleBay bay, OrbitalPlatform platform, float span)
    {
        var p = new Pass { span = span, photo = new(Display.Width, Display.Height, depth: true) { Name = "flight_photo" } };
        p.photo.Create();
        var shot = WorldEye == null ? null : new SceneObject("FlightShot", w.Object).Add<Shot>();
        shot?.Aim(p, platform.Ribbons.Root, bay.Loader.Renderer.Object);
        yield return Wait.EndOfFrame;
        shot?.Object.DiscardNow();

        var screen = bay.Loader.Renderer;
        (p.loaderPos, p.loaderOrder, p.loaderTint) = (screen.Object.Position, screen.Order, LightCore.GlobalNow.WithAlpha(1));
        (p.loaderAt, p.loaderLamp) = (bay.Loader.At, bay.Loader.LampK);
        CarryVoice(p, screen);
        CarryHum(p, platform.Ribbons.HumOwner);
        // ribbons is their number, rib how they hang.
        (p.deck, p.ribbons, p.rib) = (new(platform.DeckY, platform.Left, platform.PadX), w.RibbonsLeft, platform.Ribbons.Save());
        (p.airShift, p.starShift) = (PlanetGlobe.AirShift, PlanetGlobe.StarShift);
        var (first, second) = (Seat.First, Seat.Second);
        // A second player on another machine isn't carried over: he may have left before the next world stands.
        bool two = Seat.Two && !World.NetSolo;
        p.crew = new(two, first.Dev, second.Dev, first.OwnPad, second.OwnPad, first.Glass, second.Glass);
        (p.shotAt, p.lift, p.liftV) = (Time.SinceStart, w.LiftOf(World.OwnSeat), RocketFlight.CamLiftV(World.OwnSeat));
        pass = p;
        Log.Info($"Перелёт: кадр подготовки снят ({p.photo.Width}×{p.photo.Height}, видов {(p.view == null ? 0 : 1)}"
            + $", экранчик на кадре {p.loaderAt:0.0})");
    }

    /// <summary>Keeps the small screen's sounds, which go on from where they are.</summary>
    static void CarryVoice(Pass p, SpriteRenderer screen)
    {
        p.voiceHost = new("FlightVoice") { Kept = true };
        float gain = Sfx.HeardAt(p.loaderPos.X, p.loaderPos.Y);
        var clips = ShuttleLoader.Sounds.ToDictionary(id => id, Sfx.Clips);
        var gains = ShuttleLoader.Sounds.ToDictionary(id => id, _ => gain);
        p.voice = new(p.voiceHost, clips, gains, turns: [.. ShuttleLoader.Sounds.Where(Sfx.TakesTurns)]);
        foreach (string id in ShuttleLoader.Sounds)
            foreach (var (clip, time, volume, pitch) in Sfx.OnceTake(id))
            {
                p.voice.Carry(clip, time, volume, pitch);
                Log.Info($"Перелёт: звук экранчика {id} доигрывает в голосе обложки с {time:0.00} с");
            }
        if (Sfx.LoopNow(screen, BAR, out float barTime, out float barVolume)) p.voice.Adopt(BAR, barTime, barVolume);
    }

    /// <summary>Keeps the ribbons' hum, which goes on from where it is.</summary>
    static void CarryHum(Pass p, object owner)
    {
        if (!Sfx.LoopNow(owner, HUM, out float time, out float volume) || Sfx.Clips(HUM) is not [var clip, ..]) return;
        var hum = p.hum = new SceneObject("FlightHum") { Kept = true }.Add<AudioSource>();
        (hum.Clip, hum.Loop, hum.IgnoresPause, hum.Volume) = (clip, true, true, volume);
        hum.Seconds = Maths.Repeat(time, clip.Seconds);
        hum.Play();
    }

    /// <summary>A camera that sees what the player's does, and is drawn just before it.</summary>
    sealed class Shot : Component
    {
        Camera cam;
        Pass p;
        SceneObject[] unseen;

        public void Aim(Pass pass, params SceneObject[] hidden)
        {
            (p, cam, unseen) = (pass, Object.Add<Camera>(), Array.FindAll(hidden, static thing => thing.Lives() && thing.Active));
            Follow();
            Camera.Before += HideFromShot;
            Camera.After += ShowAfterShot;
        }

        protected override void OnGone()
        {
            Camera.Before -= HideFromShot;
            Camera.After -= ShowAfterShot;
        }

        void Follow()
        {
            if (WorldEye is not { } eye) return;
            cam.CopyFrom(eye);

            // With an aspect of NaN the camera takes that of its target, the photo.
            (cam.Target, cam.Depth, cam.Viewport, cam.Aspect) = (p.photo, eye.Depth - 1, new(0, 0, 1, 1), float.NaN);
            (Object.Position, Object.Z) = (eye.Object.Position, eye.Object.Z);
            p.view = new(Object.Position, Object.Z, cam.HalfHeight);
        }

        void HideFromShot(Camera drawn)
        {
            if (drawn != cam) return;
            Follow();
            foreach (var thing in unseen) thing.Active = false;
        }

        void ShowAfterShot(Camera drawn)
        {
            if (drawn != cam) return;
            foreach (var thing in unseen) thing.Active = true;
        }
    }
}
