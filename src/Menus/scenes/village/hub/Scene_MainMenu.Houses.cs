using Event = Zelko.VUIEvent.SceneMainMenuEventType;

namespace Zelko;

// Turning the village, and clicking its houses.
public partial class Scene_MainMenu
{
    /// <summary>The houses toward which the camera can be turned.</summary>
    public enum CameraStopType { StopCamp, StopForge, StopSkills, StopStash, StopTavern, StopBlackMarket }

    /// <summary>The shares of the camera's turn beyond which an arrow shows that there is more to its side.</summary>
    const float LeftArrowFrom = 0.12f, RightArrowUntil = 0.88f;

    /// <summary>The drag, in menu units, that a click on an arrow stands for.</summary>
    const float ArrowDrag = 158;

    public Camera_Village camera_village;
    public VillageHouse go_forge, go_tavern, go_skill, go_stash, go_camp, go_blackmarket;

    /// <summary>It leads to the map, as the map's button does.</summary>
    public VillageHouse go_gate;

    /// <summary>Lies behind all, and takes the drags that turn the village.</summary>
    public VUIMoveEx area_village;

    public VUIButtonClick img_arrow_left, img_arrow_right;

    /// <summary>The house whose label the finger has pressed.</summary>
    VillageHouse? go_control;

    /// <summary>A house has been clicked, and the camera is on its way.</summary>
    bool is_click;

    /// <summary>What a click on each house asks for, in the order of <see cref="CameraStopType"/>, and then the gate.</summary>
    (VillageHouse House, Event Request)[] Doors =>
    [
        (go_camp, Event.VUIEvent_EnterEquip),
        (go_forge, Event.VUIEvent_EnterForge),
        (go_skill, Event.VUIEvent_EnterSkill),
        (go_stash, Event.VUIEvent_EnterStash),
        (go_tavern, Event.VUIEvent_EnterTavern),
        (go_blackmarket, Event.VUIEvent_EnterBlackMarket),
        (go_gate, Event.VUIEvent_EnterMap),
    ];

    void UpdateArrowControl()
    {
        float turned = camera_village.GetPersentAngle();
        img_arrow_left.Node.Active = turned > LeftArrowFrom;
        img_arrow_right.Node.Active = turned < RightArrowUntil;
    }

    public void SetCurrentAngle(CameraStopType stop) => SetCurrentAngleEx(HouseAt(stop).Node);

    VillageHouse HouseAt(CameraStopType stop) => Doors[(int)stop].House;

    /// <summary>Turns the camera toward a house at once, as far as its limits allow.</summary>
    public void SetCurrentAngleEx(SceneNode building)
    {
        var angle = camera_village.GetCurrentAngle();
        camera_village.SetCurrentAngle(angle.X, camera_village.YawToward(building), angle.Z);
    }

    public void VUIEvent_CameraMove(VUIControl? control, int eventType, float wparam)
    {
        switch (eventType)
        {
            case VUIMoveEx.CommandBegin when go_control == null: Press(HouseUnder(control)); break;
            case VUIMoveEx.CommandMoveBegin when !is_click: BeginDrag(); break;
            case VUIMoveEx.CommandMove when !is_click: camera_village.DoMove(wparam); break;
            case VUIMoveEx.CommandMoveEnd when !is_click: EndTouch(); break;
            case VUIMoveEx.CommandClick: Click(HouseUnder(control)); break;
        }
    }

    public void VUIEvent_Arrow(VUIControl? control, int eventType)
    {
        if (Pressed(eventType))
            area_village.Glide(Vector2.UnitX * (control == img_arrow_left ? ArrowDrag : -ArrowDrag));
    }

    VillageHouse? HouseUnder(VUIControl? area)
    {
        if (area is not VUIMoveEx touched)
            return null;

        var ray = camera_village.lens.ScreenRay(touched.GetClickPosition());
        return Physics.Ray(ray, float.PositiveInfinity, Physics.AllLayers, out var hit) ? hit.Node.Get<VillageHouse>() : null;
    }

    void Press(VillageHouse? house)
    {
        camera_village.DoBegin();
        go_control = house;
        house?.PlayForwardAnimation();
    }

    void BeginDrag()
    {
        LetGo();
        camera_village.DoMoveBegin();
    }

    void EndTouch()
    {
        LetGo();
        camera_village.DoMoveEnd();
    }

    void Click(VillageHouse? house)
    {
        EndTouch();
        if (house == null)
            return;

        PlaySound(ButtonSound);
        Enter(house);
    }

    void LetGo()
    {
        go_control?.PlayBackwardAnimation();
        go_control = null;
    }

    void Enter(VillageHouse house)
    {
        camera_village.SetCloser(house.Node);
        is_click = true;
        Send(Array.Find(Doors, door => door.House == house).Request);
    }
}
