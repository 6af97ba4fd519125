using Zelko.VNetSdk.BinaryProtocol;

namespace Zelko.VNetSdk;

/// <summary>One page of the list of rooms.</summary>
public sealed class RoomDragListResCmd : UnPacker
{
    public readonly List<RoomInfo> m_room_list = [];
    public ushort m_cur_page;
    public ushort m_page_sum;
    public RoomDragListCmd.ListType m_list_type;

    protected override bool PopFields()
    {
        if (!(PopUInt16(out m_cur_page) && PopUInt16(out m_page_sum) && PopEnum(out m_list_type) && PopUInt16(out ushort count)))
            return false;

        m_room_list.Clear();
        while (m_room_list.Count < count)
        {
            m_room_list.Add(new RoomInfo());
            if (!m_room_list[^1].PopFrom(this))
                return false;
        }
        return true;
    }

    /// <summary>A room as lists and join replies describe it, always in 110 bytes.</summary>
    public sealed class RoomInfo
    {
        public const int NameWidth = 16;
        public const int CommentWidth = 64;

        public ushort m_room_id;
        public ushort m_group_id;
        public ushort m_master_id;
        public ushort m_online_user;
        public ushort m_max_user;

        /// <summary>1 while the room's game runs.</summary>
        public ushort m_state;

        public ushort m_passworded;
        public string m_creater_name = "";
        public string m_room_name = "";
        public string m_comment = "";

        public void PushTo(BufferWriter writer)
        {
            writer.PushNumbers(m_room_id, m_group_id, m_master_id, m_online_user, m_max_user, m_state, m_passworded);
            writer.PushFixedString(m_creater_name, NameWidth);
            writer.PushFixedString(m_room_name, NameWidth);
            writer.PushFixedString(m_comment, CommentWidth);
        }

        public bool PopFrom(BufferReader reader) =>
            reader.PopUInt16(out m_room_id)
            && reader.PopUInt16(out m_group_id)
            && reader.PopUInt16(out m_master_id)
            && reader.PopUInt16(out m_online_user)
            && reader.PopUInt16(out m_max_user)
            && reader.PopUInt16(out m_state)
            && reader.PopUInt16(out m_passworded)
            && reader.PopFixedString(out m_creater_name, NameWidth)
            && reader.PopFixedString(out m_room_name, NameWidth)
            && reader.PopFixedString(out m_comment, CommentWidth);
    }
}
