import { html } from 'hono/html';

/** The clinician's end of a video visit. She speaks to the video service as the app does. */
export function videoTool() {
  return html`<details name="tool">
      <summary>Call a member by video</summary>
      <form id="video">
        <label>Visit <select name="chat" required></select></label>
        <div id="call" hidden>
          <video id="member" aria-label="The member" autoplay playsinline></video>
          <video id="clinician-picture" aria-label="The clinician" autoplay playsinline muted></video>
        </div>
        <div class="buttons">
          <button value="call">Call</button>
          <button value="hang-up" disabled>Hang up</button>
        </div>
        <output></output>
      </form>
    </details>
    <style>
      #call { position: relative; }
      #member { display: block; width: 100%; aspect-ratio: 4 / 3; border-radius: 8px; background: #15191c; object-fit: cover; }
      #clinician-picture { position: absolute; inset-block-end: 8px; inset-inline-end: 8px; width: 96px; border-radius: 4px; }
    </style>
    <script>
      {
        const form = document.getElementById('video');
        const element = (id) => document.getElementById(id);
        const say = (text) => { form.querySelector('output').value = text; };
        let visit;

        /** A computer without a camera sends a drawing. */
        async function takeDevices() {
          try {
            return await navigator.mediaDevices.getUserMedia({ video: true, audio: true });
          } catch {
            const canvas = Object.assign(document.createElement('canvas'), { width: 640, height: 480 });
            const paint = canvas.getContext('2d');
            const draw = () => {
              paint.fillStyle = '#24506b';
              paint.fillRect(0, 0, 640, 480);
              paint.fillStyle = '#ffffff';
              paint.textAlign = 'center';
              // A phone that is held upright shows only the middle third.
              paint.font = '28px system-ui';
              paint.fillText('Dr. Nina Patel', 320, 220);
              paint.fillText(new Date().toLocaleTimeString('en'), 320, 270);
            };
            draw();
            const stream = canvas.captureStream(10);
            const timer = setInterval(draw, 200);
            stream.getVideoTracks()[0].addEventListener('ended', () => clearInterval(timer));
            return stream;
          }
        }

        async function startVisit(chat) {
          const { call, token, apiKey } = await control('POST', 'video/' + chat);
          const headers = { authorization: 'Bearer ' + token, 'x-api-key': apiKey };
          const session = crypto.randomUUID();
          const clinician = call.members.find(({ role }) => role === 'doctor');
          const path = '/calls/' + call.type + '/' + call.id;
          const peers = new Map();
          const own = await takeDevices();

          async function ask(method, address, body) {
            const response = await fetch('/video' + address, { method, headers, body: body && JSON.stringify(body) });
            if (!response.ok) throw new Error('The video service refused: ' + (await response.text()));
            return response.json();
          }

          function connect(other) {
            if (peers.has(other)) return peers.get(other);
            const connection = new RTCPeerConnection();
            const tell = (step) => ask('POST', path + '/signals', { from: session, to: other, ...step }).catch(console.warn);
            let steps = Promise.resolve();
            const next = (step) => { steps = steps.then(step).catch(console.warn); };
            const track = (kind) => own.getTracks().find((track) => track.kind === kind);
            const describe = async () => {
              await connection.setLocalDescription();
              await tell({ description: connection.localDescription });
            };
            connection.onicecandidate = ({ candidate }) => candidate?.candidate && next(() => tell({ candidate }));
            connection.ontrack = () => {
              peer.picture = new MediaStream(connection.getReceivers().map(({ track }) => track));
              element('member').srcObject = peer.picture;
            };
            const peer = {
              close: () => connection.close(),
              take: ({ description, candidate }) => next(async () => {
                if (candidate) await connection.addIceCandidate(candidate);
                if (!description) return;
                await connection.setRemoteDescription(description);
                if (description.type === 'answer') return;
                for (const transceiver of connection.getTransceivers()) {
                  transceiver.direction = 'sendrecv';
                  await transceiver.sender.replaceTrack(track(transceiver.receiver.track.kind) ?? null);
                }
                await describe();
              }),
            };
            peers.set(other, peer);
            if (session < other) {
              for (const kind of ['audio', 'video']) connection.addTransceiver(track(kind) ?? kind, { direction: 'sendrecv' });
              next(describe);
            }
            return peer;
          }

          function follow({ sessions, ended_at }) {
            if (ended_at) return end('The call has ended.');
            const others = sessions.filter(({ user }) => user.id !== clinician.user_id);
            for (const [id, peer] of peers) {
              if (others.some(({ session_id }) => session_id === id)) continue;
              peer.close();
              peers.delete(id);
              // The member may go on with another device.
              element('member').srcObject = [...peers.values()].at(-1)?.picture ?? null;
            }
            others.forEach(({ session_id }) => connect(session_id));
            const names = others.map(({ user }) => user.name).join(', ');
            say(names ? names + ' is in the call.' : 'Waiting for the member to join.');
          }

          function end(text) {
            if (visit !== current) return;
            visit = undefined;
            for (const peer of peers.values()) peer.close();
            for (const track of own.getTracks()) {
              track.stop();
              track.dispatchEvent(new Event('ended'));
            }
            showCall(false);
            say(text);
          }

          const current = { hangUp: () => ask('POST', path + '/end').then(follow) };
          visit = current;
          element('clinician-picture').srcObject = own;
          showCall(true);
          let { next: after } = await ask('GET', '/events');
          follow((await ask('PUT', path + '/sessions/' + session, { camera: true, microphone: true })).call);

          void (async () => {
            while (visit === current) {
              try {
                const { events, next } = await ask('GET', '/events?after=' + after);
                after = next;
                for (const { call_cid, call: changed, signal } of events) {
                  if (call_cid !== call.cid || visit !== current) continue;
                  if (!signal) follow(changed);
                  else if (signal.to === session) connect(signal.from).take(signal);
                }
              } catch (error) {
                end(error.message);
              }
            }
          })();
        }

        function showCall(isRunning) {
          element('call').hidden = !isRunning;
          form.querySelector('[value=call]').disabled = isRunning;
          form.querySelector('[value=hang-up]').disabled = !isRunning;
        }

        const update = tool(
          'video',
          async ({ chat }, action) => {
            if (action === 'hang-up') await visit?.hangUp();
            else if (chat.value) await startVisit(chat.value);
            else throw new Error('No chat is open with a clinician.');
            return form.querySelector('output').value;
          },
          async ({ chat }) => {
            const [chats, nameOf] = await Promise.all([control('GET', 'chats'), readNames()]);
            const options = chats
              .filter(({ visitType, status }) => visitType === 'virtual_doctor' && status === 'in_progress')
              .map(({ id, title, ownerId }) => new Option(title + ' (' + nameOf(ownerId) + ')', id, false, id === chat.value));
            chat.replaceChildren(...options);
          },
        );
        // A visit may have begun meanwhile.
        window.addEventListener('focus', () => form.closest('details').open && update());
      }
    </script>`;
}
