// What a game in another language would ask, by the official client of its platform.
import { Client } from "@heroiclabs/nakama-js";
import assert from "node:assert/strict";

const client = new Client(process.argv[2], "127.0.0.1", process.argv[3], false);
const session = await client.authenticateDevice("device-of-a-visitor", true);
await client.updateAccount(session, { display_name: "Vera", avatar_url: "7" });
const account = await client.getAccount(session);
assert.equal(account.user.display_name, "Vera");

await client.linkCustom(session, { id: "ABCDEFGHJKLM" });
const again = await client.authenticateCustom("ABCDEFGHJKLM", false);
assert.equal(again.user_id, session.user_id);
assert.ok((await client.sessionRefresh(session)).token);

const object = { collection: "saves", key: "savegame", permission_read: 1, permission_write: 1 };
await client.writeStorageObjects(session, [{ ...object, value: { levels: 7 } }]);
const saved = await client.readStorageObjects(session, { object_ids: [{ collection: "saves", key: "savegame", user_id: session.user_id }] });
assert.equal(saved.objects[0].value.levels, 7);

const start = Math.floor(Date.now() / 1000);
const joined = await client.rpc(session, "join_tournament", { start_time: start, duration: 172800, category: 3, levels: 20 });
await client.rpc(session, "update_tournament_score", { id: joined.payload.id, score: 25 });
const board = await client.listTournamentRecords(session, joined.payload.id, [session.user_id], 30);
assert.equal(board.owner_records[0].score, 25);
assert.equal(board.records.length, 30);
assert.equal((await client.getUsers(session, board.records.map(record => record.owner_id))).users.length, 30);
await assert.rejects(client.authenticateCustom("MLKJHGFEDCBA", false), answer => answer.status === 404);
