namespace Tarnwel;

// From which night each creature comes, and how portraits are framed.
public sealed partial class SettingsMenu
{
    /// <summary>Adds the buttons at the right end of the creatures' tabs, and the bar of the creatures' shares above.</summary>
    /// <param name="hintExtra">Units by which the page's title and hint are higher than usual.</param>
    void CalendarButton(float hintExtra)
    {
        const float GAP = 4;
        float x = 0;
        Put(DialogButton(tabBar, "Аватарки", "\uE465", TEXT, OpenAvatars));
        Put(DialogButton(tabBar, "Календарь", "\uE2B9", TEXT, () => OpenCalendar()));
        if (EnemiesUnitsShown)
        {
            bool byName = GameConfig.I.game.enemiesByName > 0.5f;
            var order = SmallButton(tabBar, byName ? "\uE415" : "\uE5FE", () => OrderUnits(!byName));
            IconFace(order);
            Caption(order).FontSize = 15;
            order.Size = new(TAB_H);
            Put(order);
        }
        WeightStrip.Build(tabBar, tabsRight, hintExtra);

        void Put(UiObject button)
        {
            At(button, TOP_RIGHT, TOP_RIGHT, new(x, 0), new(button.Size.X, TAB_H));
            x -= button.Size.X + GAP;
        }
    }

    void OrderUnits(bool byName)
    {
        float order = byName ? 1 : 0;
        GameConfig.ChangeFields(config => config.game.enemiesByName = order);
        Rebuild();
    }

    public void OpenAvatars() =>
        PeekAvatars("Аватарки тварей", CreatureAvatar.EditorWidth, CreatureAvatar.EditorHeight, CreatureAvatar.Editor);

    public void OpenRobotAvatars() =>
        PeekAvatars("Аватарки роботов", RobotAvatar.EditorWidth, RobotAvatar.EditorHeight, RobotAvatar.Editor);

    /// <param name="editor">Fills a box with the editor, and calls the action whenever it has saved.</param>
    void PeekAvatars(string title, float width, float height, Action<UiObject, Action> editor)
    {
        CloseOptionList();
        Peek(title, height, (box, _) => editor(box, () =>
        {
            Rebuild();
            Notify("Аватарки сохранены", Tone.Good);
        }), width + 2 * ASK_PAD);
    }

    /// <param name="fresh">Forgets what was moved and not saved.</param>
    public void OpenCalendar(bool fresh = true)
    {
        CloseOptionList();
        if (fresh) CreatureCalendar.Forget();
        float height = CreatureCalendar.Height();
        UiObject shown = null;
        void Draw(UiObject box, float width) => CreatureCalendar.Draw(shown = box, Moved);
        void Save()
        {
            CreatureCalendar.Save();
            Rebuild();
        }

        float wide = CreatureCalendar.WIDTH + 2 * ASK_PAD;
        AskWith("Кто с какой ночи выходит", height, Draw, "Сохранить", "\uE14D", Save, CreatureCalendar.Forget, wide);

        // A night that became fuller may need a higher dialog.
        void Moved()
        {
            if (!shown.Lives() || Math.Abs(CreatureCalendar.Height() - height) > 0.5f)
            {
                OpenCalendar(fresh: false);
                return;
            }
            Clear(shown);
            CreatureCalendar.Draw(shown, Moved);
        }
    }
}
